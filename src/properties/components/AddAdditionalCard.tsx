/*
 * Renders one card for an entry of a unit, which is an area, a group of rooms or a price. `rowsOf`
 * turns the entry into plain row data according to its kind, and the component only lays those
 * rows out above a delete and an edit button. The card changes nothing itself: both buttons hand
 * over to the callbacks of the parent.
 */
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { evenly } from '@/components/buttons/BottomBar';
import { CardFoot } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { RowText, type RowTextProps } from '@/components/text/RowText';
import { type Amount, addCommasToPrice } from '@/core/format';
import { renderNameRTL } from '@/core/named';
import type { UnitEntry, UnitEntryKind } from '../data/unitEntries';
import { AmountType, calculateTotalAmount } from '../data/unitPrices';

type AddAdditionalCardProps = {
  type: UnitEntryKind;
  item: UnitEntry;
  /** Of the unit, as it was typed. */
  netArea: string;
  onDelete: () => void;
  onEdit: () => void;
};

/** What the card shows, row by row. */
function rowsOf(t: TFunction, { type, item, netArea }: AddAdditionalCardProps): RowTextProps[] {
  const name = renderNameRTL(item) || t('na');
  // Only null and undefined count as not given, so a value of 0 still shows as 0, and a tax rate
  // of 15 becomes "15 %".
  const given = (value: Amount, measure = '') => (value == null ? t('na') : `${value}${measure}`);
  if (type === 'area') {
    return [
      {
        leftTitle: t('unitForm.areaName'),
        leftSubtitle: name,
        rightTitle: t('unitForm.areaSqm'),
        rightSubtitle: given(item.value, t('sqm')),
      },
    ];
  }
  if (type === 'rooms') {
    return [
      {
        leftTitle: t('unitForm.roomName'),
        leftSubtitle: name,
        rightTitle: t('unitForm.numberOfRooms'),
        rightSubtitle: given(item.value),
      },
    ];
  }

  // Areas and rooms have returned by now, so what remains is treated as a price, rental or sale.
  const { amount_type, price, tax_rate, deposit } = item;
  const total = calculateTotalAmount({
    amountType: amount_type,
    priceAmount: price,
    taxRate: tax_rate,
    netArea,
  });
  const vat = [t('unitForm.vat'), given(tax_rate, ' %')] as const;
  // A price per square metre gets its own row only if a net area was typed; otherwise the VAT
  // stands alone in the second row.
  const isPerSqm = amount_type === AmountType.SQM && Boolean(netArea);
  // An empty or zero total is shown as 0. The left titles also serve as React keys in the card, so
  // they must differ within one entry.
  return [
    {
      leftTitle: t('totalAmount'),
      leftSubtitle: addCommasToPrice(total || 0, t('sar')),
      rightTitle: t('unitForm.bookingDeposit'),
      rightSubtitle: addCommasToPrice(deposit, t('sar')),
    },
    isPerSqm
      ? {
          leftTitle: t(type === 'rental' ? 'unitForm.rentPricePerSqm' : 'unitForm.salePricePerSqm'),
          leftSubtitle: addCommasToPrice(price, t('sar')),
          rightTitle: vat[0],
          rightSubtitle: vat[1],
        }
      : { leftTitle: vat[0], leftSubtitle: vat[1] },
  ];
}

/** A part of the unit, or a price, with the ways to change it. */
export function AddAdditionalCard(props: AddAdditionalCardProps) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical>
      {rowsOf(t, props).map((row, index) => (
        <RowText key={row.leftTitle} {...row} hasMarginTop={index > 0} />
      ))}
      <CardFoot>
        <MainButton
          variation="textNoFill"
          title={t('common.delete')}
          onPress={props.onDelete}
          styleButton={evenly}
        />
        <MainButton
          variation="textSolid"
          title={t('common.edit')}
          onPress={props.onEdit}
          styleButton={evenly}
        />
      </CardFoot>
    </ShadowView>
  );
}
