/*
 * Renders a field that opens a list of options, over the whole screen or, with `viewing`, right
 * under the field. The value belongs to the caller; kept here are whether the list is open, the
 * search text and the lock on an only option. useLabel turns the value into text, an effect
 * settles on an only option, and a pressed option goes back to `choose` or `chooseCard`, which set
 * the value and close the list. Searching is done here over the loaded records, or by the caller
 * through `setSearchText`.
 */
import { type ReactElement, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  type DimensionValue,
  Image,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { chosenButton } from '@/components/buttons/chosenButton';
import { AppFlatList } from '@/components/filters/AppFlatList';
import { type ChoiceValue, isSameChoice } from '@/components/inputs/ChoiceMark';
import { FieldGlyph } from '@/components/inputs/FieldGlyph';
import type { FieldError } from '@/components/inputs/IconTextInput';
import { NextPage, NoRows } from '@/components/lists/EndlessList';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { Text } from '@/components/Text';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { Line } from '@/components/text/Line';
import type { ListState } from '@/core/lists';
import { renderNameRTL } from '@/core/named';
import { UserRoles } from '@/core/permissions';
import { searchFor } from '@/core/searchFor';
import { KivoColors } from '@/core/theme/palette';
import { gutter, HP, rS, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { IMAGES } from '@/icons/images';
import { FullScreenList } from './FullScreenList';
import { getUnitType, UnitCard, type UnitFields } from './UnitCard';

type Id = number | string;

/** `name`, or else a name in each language. */
export type DropDownOption = {
  id: Id;
  name?: string | null;
  name_en?: string | null;
  name_ar?: string | null;
  /** A record with a category is handed over whole. */
  category_id?: Id | null;
};

/**
 * Names the values of a field whose `comeFrom` is "contacts", where useLabel looks here instead of
 * in the loaded records.
 */
export const managerRoles = [
  { id: UserRoles.Admin, name_en: 'All Permissions', name_ar: 'جميع الصلاحيات', number: '' },
  { id: UserRoles.ServiceManagers, name_en: 'Service Manager', name_ar: 'مدير الخدمات', number: 12 },
  { id: UserRoles.Accounting, name_en: 'Accounting Manager', name_ar: 'المدير المالي', number: 17 },
  { id: UserRoles.Marketing, name_en: 'Marketing Manager', name_ar: 'مدير التسويق', number: 18 },
  {
    id: UserRoles.SalesAndLeasingManagers,
    name_en: 'Sales And Leasing Manager',
    name_ar: 'مدير المبيعات والتأجير',
    number: 13,
  },
];

const nameInLanguage = (option: Partial<DropDownOption>) => renderNameRTL(option) ?? '';
/**
 * A plain `name` wins over the names by language. The result may be '', which the callers treat as
 * having no label.
 */
const labelOf = (option: Partial<DropDownOption>) => option.name || nameInLanguage(option);

/** A value is an id or a whole record. */
const same = (value: unknown, id: Id) => {
  // Takes the id out of a record, so that the value { id: 7 } and the value 7 both match the
  // option 7.
  const held = value !== null && typeof value === 'object' && 'id' in value ? value.id : value;
  return isSameChoice(held as ChoiceValue, id);
};

export type AppDropDownProps<Option extends DropDownOption, Value> = {
  /**
   * The value and its setter, as useState returns them. The setter is also called without a press
   * when an only option is chosen.
   */
  state: readonly [Value, (value: Value) => void];
  /** `{ data: options }`, or a query's whole result: then the list waits, pages and tells a failure by itself. */
  data: ListState<Option>;
  /** The choice that a stored record holds. It names the value while the list doesn't. */
  stored?: DropDownOption | null;
  /**
   * Stands in the field until the value has a label, and serves as the heading and the title of
   * the full-screen list where these have no text of their own.
   */
  placeholder?: string;
  /** Above the field; without it the placeholder stands there. */
  title?: string;
  withHeader?: boolean;
  error?: FieldError | null;
  /** Read once: a field that is to unlock is mounted anew. */
  disabled?: boolean;
  /** Chooses and locks an only option. */
  autoSelect?: boolean;
  /** Options as unit cards. */
  hasCustomItem?: boolean;
  /** "transactions": unit cards hand over their id in any case. */
  from?: string;
  /**
   * Replaces the query's own `loadMore` in the full-screen list, both for scrolling and for a
   * search that needs further pages.
   */
  onEndReached?: () => void;
  /** The caller searches itself. */
  setSearchText?: (text: string) => void;
  /**
   * Overrides the loading state of `data` in the full-screen list.
   */
  isLoading?: boolean;
  /**
   * Called after each press on the field, whether it opened or closed the list.
   */
  onPress?: () => void;
  /** "neighbourhood" and "contacts" label their values in their own ways. */
  comeFrom?: string;
  /** The list opens under the field instead of covering the screen. */
  viewing?: boolean;
  /** The flatter look of that list. */
  customEdit?: boolean;
  /** "unit" shows the tenant's name as well, "YEAR" has no search field. */
  type?: string;
  /** "year_build" shows a calendar instead of the chevron. */
  typeToDisplay?: string;
  /**
   * Gets the whole option, even where the value is just its id. It is called for a plain row, not
   * for a unit card or an automatic choice.
   */
  onSelectEnd?: (option: Option) => void;
  /**
   * Also called once after mounting, with false.
   */
  onOpen?: (open: boolean) => void;
  /**
   * Falls back to `placeholder`, not to `title`.
   */
  customModalTitle?: string;
  noDataComponent?: ReactElement;
  placeholderTextColor?: ColorValue;
  /**
   * Applies to the field and to the list under it, and takes precedence over `half`.
   */
  width?: DimensionValue;
  /**
   * Also the distance from the top at which the list under the field begins, unless `top` is
   * given.
   */
  height?: number;
  half?: boolean;
  noMargin?: boolean;
  borderWidth?: number;
  borderColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  headerStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  top?: number;
  /**
   * With "relative" the list takes up room below the field and `top` is ignored; otherwise it is
   * absolute and lies over what follows.
   */
  position?: ViewStyle['position'];
  pickerViewHeight?: number;
  zIndex?: number;
};

/** The text for the value. The chosen record may stand on a later page, or outside a search. */
function useLabel(
  value: unknown,
  records: readonly DropDownOption[],
  {
    comeFrom,
    setSearchText,
    stored,
  }: Pick<AppDropDownProps<never, never>, 'comeFrom' | 'setSearchText' | 'stored'>,
) {
  const known: readonly DropDownOption[] = comeFrom === 'contacts' ? managerRoles : records;
  // The records come before `stored`, so a name from the list is preferred to the one in the
  // stored record.
  const chosen = [...known, ...(stored ? [stored] : [])].find(({ id }) => same(value, id));
  const found = chosen ? (comeFrom === 'neighbourhood' ? nameInLanguage : labelOf)(chosen) : '';
  // Remembers the last label together with its value, so that it is never shown for a different
  // value.
  const [last, setLast] = useState({ value, label: found });
  // Sets state during rendering, which React allows for a component's own state. The comparison is
  // what ends it: once value and label are the remembered ones, nothing is set again.
  if (found && (last.value !== value || last.label !== found)) setLast({ value, label: found });
  // Say value 7 reads "Tower A" and the caller's search returns records without 7. Nothing is
  // found, but the remembered value is still 7, so "Tower A" stays. Had the value become 9, the
  // label would be ''.
  return found || (setSearchText && last.value === value ? last.label : '');
}

/** One choice from a list. */
export function AppDropDown<Option extends DropDownOption, Value>(props: AppDropDownProps<Option, Value>) {
  const { state, autoSelect = true, viewing = false, height = 45, error, title, placeholder } = props;
  const [value, setValue] = state;
  // A query reports only what has been read of it, and it may fail before the list is opened.
  const list = { ...props.data };
  const records = list.data ?? [];
  const label = useLabel(value, records, props);
  const [open, setOpen] = useState(false);
  const [search, setSearch] = useState('');

  // Decides what the caller's state receives: the whole record if it has a category, otherwise the
  // id.
  const valueFor = (option: Option) => (option.category_id ? option : option.id) as Value;

  const [disabled] = useState(props.disabled ?? false);
  // Holds an id and not a flag, so the lock ends by itself when another option becomes the only
  // one.
  const [lockedOn, setLockedOn] = useState<Id>();
  // With a further page to come, a single record is not yet the only option.
  const only = records.length === 1 && !list.hasNextPage ? records[0] : undefined;
  const locked = disabled || (only !== undefined && only.id === lockedOn);
  // The label at the last run of the effect below. It tells a value that was already shown from
  // one that has just got its name or has none.
  const shownBefore = useRef('');
  // What a search has left is no only option, even when it arrives after the list was closed.
  const wasSearched = useRef(false);
  // Runs when the only option, the label or `autoSelect` changes. Example: the value is empty and
  // a single option 4 arrives. There is no label, so the field locks on 4 and sets it; the label
  // then appears, the effect runs again and finds nothing left to set. If a label was shown before
  // and is shown now, the value is left as it is.
  const settleOnOnlyOption = useEffectEvent(() => {
    if (!only) {
      // The option is no longer alone, so the field opens up again while the value stays.
      setLockedOn(undefined);
    } else if (autoSelect && !wasSearched.current && !(label && shownBefore.current)) {
      setLockedOn(only.id);
      // The comparison is strict: a value '4' is replaced by the option's own 4. Skipping an equal
      // value spares the caller a needless update.
      if (value !== valueFor(only)) setValue(valueFor(only));
    }
    // Has to come last, because the condition above needs the label of the run before.
    shownBefore.current = label;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a value that was taken away is chosen again
  useLayoutEffect(() => settleOnOnlyOption(), [only?.id, label, autoSelect]);

  // Reads the latest `onOpen` without making it a dependency, so a new callback on each render
  // doesn't cause another report.
  const reportOpen = useEffectEvent(() => props.onOpen?.(open));
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each change
  useEffect(() => void reportOpen(), [open]);

  // Every opening and closing goes through here, so a search typed earlier doesn't return with the
  // next opening. The caller's own search is reset on opening, not on closing: until then its
  // records remain those of the last search.
  const toggle = (next: boolean) => {
    setOpen(next);
    setSearch('');
    if (next) props.setSearchText?.('');
  };
  const press = () => {
    toggle(!open);
    props.onPress?.();
  };
  const choose = (option: Option) => {
    setValue(valueFor(option));
    toggle(false);
    props.onSelectEnd?.(option);
  };
  // The counterpart of `choose` for unit cards. With "transactions" a record with a category gives
  // its id too, where valueFor would give the whole record.
  const chooseCard = (option: Option) => {
    setValue(props.from === 'transactions' ? (option.id as Value) : valueFor(option));
    toggle(false);
  };

  const heading = title || placeholder;
  // True while the list hangs under the field. The field then loses its lower border and corners,
  // and both wrapping views are raised so that the list can lie over what comes after them.
  const joined = viewing && open;

  return (
    <View style={[!props.noMargin && styles.margin, joined && { zIndex: props.zIndex ?? 1 }]}>
      {props.withHeader !== false && !!heading && (
        <Text style={[styles.heading, props.headerStyle]}>{heading}</Text>
      )}
      <View style={joined && { zIndex: props.zIndex ?? 1 }}>
        <Pressable
          role="button"
          aria-label={[heading, label].filter(Boolean).join(', ')}
          aria-expanded={open}
          disabled={locked}
          onPress={press}
          style={[
            styles.field,
            {
              height,
              width: props.width ?? WP(props.half ? 40 : 90),
              borderWidth: props.borderWidth ?? 0.7,
              borderColor: error
                ? KivoColors.kivo_system_error_main
                : (props.borderColor ?? KivoColors.kivo_grey_200),
            },
            locked && styles.lockedField,
            joined && styles.joinedField,
            props.containerStyle,
          ]}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.label,
              !label && { color: props.placeholderTextColor ?? 'black' },
              locked && styles.lockedLabel,
              props.inputStyle,
            ]}
          >
            {label || placeholder}
          </Text>
          {props.typeToDisplay === 'year_build' ? (
            <Image source={IMAGES.eventCalendar} style={styles.calendar} />
          ) : (
            <FieldGlyph name="chevron-down" size={rS(12)} color={KivoColors.kivo_grey_800} />
          )}
        </Pressable>
        {joined && <InlineOptions {...props} data={list} records={records} choose={choose} height={height} />}
      </View>
      <ErrorMessageText message={error?.message} errorTextStyle={props.errorStyle} />
      {!viewing && (
        <FullScreenList
          visible={open}
          title={props.customModalTitle ?? placeholder}
          onClose={() => toggle(false)}
          searchText={search}
          onSearch={
            props.type === 'YEAR'
              ? undefined
              : text => {
                  setSearch(text);
                  // Set before the caller hears of the text, so that the records it brings are
                  // already known to be a search result when the effect looks at them.
                  if (props.setSearchText) wasSearched.current = true;
                  props.setSearchText?.(text);
                }
          }
        >
          <Options
            {...props}
            data={list}
            records={records}
            search={search}
            choose={choose}
            chooseCard={chooseCard}
          />
        </FullScreenList>
      )}
    </View>
  );
}

type OptionsProps<Option extends DropDownOption, Value> = AppDropDownProps<Option, Value> & {
  /**
   * The rows of `data`, or an empty array while there are none, so the lists needn't check for
   * undefined.
   */
  records: readonly Option[];
  choose: (option: Option) => void;
};

/**
 * The number of matches below which a search made here asks for further pages.
 */
const screenful = 20;

/** The list that covers the screen. */
function Options<Option extends DropDownOption, Value>({
  records,
  search,
  choose,
  chooseCard,
  ...props
}: OptionsProps<Option, Value> & { search: string; chooseCard: (option: Option) => void }) {
  // A prop from the caller takes precedence over the query, but only if it is not undefined:
  // `isLoading` given as false still hides that the query is loading.
  const {
    data: list,
    isLoading = list.isLoading,
    onEndReached = list.loadMore,
    noDataComponent = <NoData />,
  } = props;

  // What is looked for here may stand on a page that is still to come. A full screen asks for more when it is scrolled.
  const rows = props.setSearchText ? records : matching(records, search);
  // Example: 50 records are loaded and 3 match. That is fewer than 20, so a further page is
  // requested; when the records grow to 100 and 8 match, the effect asks again. It stops at 20
  // matches or when the number of records no longer changes.
  const looksHere = search !== '' && !props.setSearchText && rows.length < screenful;
  const lookFurther = useEffectEvent(() => onEndReached?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each page the next
  useEffect(() => {
    if (looksHere) lookFurther();
  }, [looksHere, records.length]);

  // Nothing is loaded and nothing is looked for, so the caller's own empty view may stand here.
  // With a search text the list below is kept and says that the search found nothing.
  if (records.length === 0 && search === '') {
    return <NoRows list={{ ...list, isLoading }} empty={noDataComponent} />;
  }
  // Counts as loading while a search here still has pages to go through, so the list doesn't
  // report an empty result too early. A failed page ends the wait.
  const isComing = isLoading || (looksHere && list.hasNextPage && !list.isError);
  return (
    <AppFlatList
      data={rows}
      ListEmptyComponent={<NoRows list={{ ...list, isLoading: isComing }} isNarrowed />}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      ListFooterComponent={
        rows.length > 0 ? (
          <View style={styles.listEnd}>
            <NextPage list={list} />
          </View>
        ) : null
      }
      renderItem={({ item }) => {
        // Compared by id, so a value that is a whole record marks its row as well.
        const chosen = same(props.state[0], item.id);
        return props.hasCustomItem ? (
          <UnitOption unit={item as DropDownOption} checked={chosen} onSelect={() => chooseCard(item)} />
        ) : (
          <Pressable {...chosenButton(chosen)} onPress={() => choose(item)}>
            <View style={[styles.row, props.type === 'unit' && styles.stackedRow]}>
              <Text style={styles.rowText}>{labelOf(item)}</Text>
            </View>
            <Line />
          </Pressable>
        );
      }}
    />
  );
}

type UnitOptionProps = { unit: DropDownOption & UnitFields; checked: boolean; onSelect: () => void };

/**
 * Prefers the name in the nested record and falls back to the flat field, also when the nested
 * name is empty. The remaining props, `checked` and `onSelect`, go to the card unchanged.
 */
const UnitOption = ({ unit, ...props }: UnitOptionProps) => (
  <UnitCard
    name={labelOf(unit)}
    type={getUnitType(unit)}
    nameOFCommunity={unit.rf_community?.name || unit.community_name}
    nameOFBuilding={unit.rf_building?.name || unit.building_name}
    image={unit.photos?.[0]?.url}
    {...props}
  />
);

/**
 * Searches the text that the row shows, in the language it is shown in. Records without a label
 * are dropped whatever the search is, so no blank row appears.
 */
function matching<Option extends DropDownOption>(records: readonly Option[], search: string) {
  const isFound = searchFor(search);
  return records.filter(record => labelOf(record) !== '' && isFound(labelOf(record)));
}

/** The short list under the field. */
function InlineOptions<Option extends DropDownOption, Value>({
  records,
  choose,
  height,
  customEdit = false,
  ...props
}: OptionsProps<Option, Value> & { height: number }) {
  // Both looks have the same three keys, which lets the rows below read them without knowing which
  // one is in use.
  const look = customEdit ? flatLook : boxLook;
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={[
        styles.inline,
        look.list,
        {
          position: props.position ?? 'absolute',
          top: props.position === 'relative' ? 0 : (props.top ?? height),
          width: props.width ?? WP(props.half ? 40 : 90),
          height: props.pickerViewHeight ?? WP(customEdit ? 50 : 40),
          zIndex: props.zIndex ?? 1,
        },
        !customEdit && !!props.error && { borderColor: KivoColors.kivo_system_error_main },
      ]}
    >
      {records.length === 0 && props.data.isError && (
        <View style={styles.inlineRow}>
          <LoadFailedLine onRetry={props.data.refetch} />
        </View>
      )}
      {records.map(option => {
        const chosen = same(props.state[0], option.id);
        // The text colour goes with the background of the chosen row, so the two have to be
        // changed together in each look.
        const color = chosen ? look.chosenText : theme.blackColor;
        return (
          <Pressable
            key={option.id}
            {...chosenButton(chosen)}
            onPress={() => choose(option)}
            style={[styles.inlineRow, chosen && look.chosenRow]}
          >
            {props.type === 'unit' && (
              <Text style={{ color }}>{(option as { tenant?: { name?: string } }).tenant?.name}</Text>
            )}
            <Text style={{ color }}>{labelOf(option)}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const boxLook = {
  list: { borderWidth: 0.5, borderColor: theme.primaryColor, borderRadius: 8 },
  chosenRow: { backgroundColor: theme.primaryColor },
  chosenText: theme.whiteColor,
};

/**
 * Has no upper border and rounds just the lower corners, so that it continues the field above,
 * which drops its lower border while the list is open.
 */
const flatLook = {
  list: {
    borderWidth: 0.7,
    borderTopWidth: 0,
    borderColor: KivoColors.kivo_grey_200,
    borderBottomStartRadius: 8,
    borderBottomEndRadius: 8,
  },
  chosenRow: { backgroundColor: theme.lightColor },
  chosenText: theme.black,
};

/**
 * Rows keep a height of at least 44, however low the screen is: if HP(7) came to 40, the larger 44
 * would be used.
 */
const styles = StyleSheet.create({
  margin: { marginHorizontal: WP(5) },
  heading: {
    marginBottom: 6,
    fontSize: theme.c2.size,
    color: theme.blackColor1,
    textTransform: 'capitalize',
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 7,
    backgroundColor: theme.whiteColor,
  },
  lockedField: { backgroundColor: KivoColors.kivo_grey_100 },
  joinedField: { borderBottomWidth: 0, borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  label: { flex: 1, fontSize: theme.s2.size, color: KivoColors.kivo_text_primary },
  lockedLabel: { color: KivoColors.kivo_grey_600 },
  calendar: { width: 18, height: 18, tintColor: KivoColors.kivo_grey_600 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(HP(7), 44),
    paddingHorizontal: gutter,
  },
  stackedRow: { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'center' },
  rowText: { color: theme.blackColor },
  listEnd: { minHeight: 70, paddingHorizontal: gutter },
  inline: { backgroundColor: theme.whiteColor },
  inlineRow: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
