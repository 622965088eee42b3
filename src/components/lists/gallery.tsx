/*
 * Shows the list components in ready-made states, each under a caption in the exported object. The
 * samples draw on a shared run of numbers, which Row turns into cards. Entries that need no state
 * are plain elements. The carousel and the dots are components instead, because they keep the
 * active place in state and hooks can't run in a bare element.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, WP } from '@/core/theme/scale';
import { Accordion } from './Accordion';
import { DotSlider } from './DotSlider';
import { KivoSlider } from './KivoSlider';
import { Loader } from './Loader';
import { RenderList } from './RenderList';

/**
 * The language is settled by IS_RTL, so each sample shows its text in one language at a time.
 */
const unit = (number: number) => (IS_RTL ? `الوحدة ${number}` : `Unit ${number}`);
/**
 * Built once when the module loads. The index starts at 0, so adding 1 gives 1 to 5000, all
 * different, which lets String(item) serve as a key.
 */
const units = Array.from({ length: 5000 }, (_, index) => index + 1);
const few = units.slice(0, 5);

const Row = ({ item }: { item: number }) => (
  <CardWithShadow>
    <AppText variation="mediumButton_black">{unit(item)}</AppText>
  </CardWithShadow>
);

export default {
  'RenderList of 5,000 rows': (
    <View style={{ height: 600 }}>
      <RenderList data={units} keyExtractor={String} renderItem={({ item }) => <Row item={item} />} loading />
    </View>
  ),
  'RenderList without rows': (
    <View style={{ height: 300 }}>
      <RenderList data={[]} renderItem={null} />
    </View>
  ),
  'RenderList horizontal': function Carousel() {
    // The index of the first row that is at least half in view. When no row qualifies, `first` is
    // undefined and the old place stays; a null index counts as 0.
    const [active, setActive] = useState(0);
    // The dots are told the length 12 by hand, so it has to change together with the slice of
    // twelve rows.
    return (
      <View>
        <RenderList
          horizontal
          data={units.slice(0, 12)}
          keyExtractor={String}
          renderItem={({ item }) => (
            <View style={{ width: WP(70) }}>
              <Row item={item} />
            </View>
          )}
          viewabilityConfig={{ itemVisiblePercentThreshold: 50 }}
          onViewableItemsChanged={({ viewableItems: [first] }) => first && setActive(first.index ?? 0)}
        />
        <DotSlider length={12} active={active} />
      </View>
    );
  },
  'RenderList in two columns': (
    <View style={{ height: 260 }}>
      <RenderList
        numColumns={2}
        data={few}
        keyExtractor={String}
        renderItem={({ item }) => <Row item={item} />}
      />
    </View>
  ),
  Loader: (
    <View style={{ height: 60 }}>
      <Loader isLoading />
    </View>
  ),
  KivoSlider: (
    <KivoSlider
      title={IS_RTL ? 'الوصول السريع' : 'Quick access'}
      hasPaddingHorizontal
      data={few}
      listItemComponent={({ item }) => <Row item={item} />}
    />
  ),
  'KivoSlider by pages': (
    <KivoSlider
      isPaginatedCarousel
      data={few}
      listItemComponent={({ item }) => (
        <View style={{ width: WP(80), padding: 12, paddingBottom: 24 }}>
          <Row item={item} />
        </View>
      )}
    />
  ),
  DotSlider: function Dots() {
    // Stays within 0 to 59, since each press adds 7 modulo 60: 56 becomes 63 % 60 = 3.
    const [active, setActive] = useState(0);
    // Both sliders share one state. The short one takes it modulo 4, so a press from 0 to 7 moves
    // it to dot 3, and the next one, to 14, moves it back to dot 2.
    return (
      <View style={{ gap: 8 }}>
        <DotSlider length={4} active={active % 4} />
        <DotSlider length={60} active={active} />
        <MainButton variation="textFill" title="+7" onPress={() => setActive((active + 7) % 60)} />
      </View>
    );
  },
  Accordion: (
    <View>
      {[false, true].map(isOpen => (
        <Accordion
          key={String(isOpen)}
          defaultExpand={isOpen}
          title={IS_RTL ? 'نوع الوحدة' : 'Type of unit'}
          content={
            <View style={{ padding: 16, backgroundColor: KivoColors.kivo_grey_100 }}>
              <AppText variation="mediumText">{unit(1)}</AppText>
            </View>
          }
        />
      ))}
    </View>
  ),
};
