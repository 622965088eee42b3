/*
 * Lays a flat list of labelled values out as a shadowed card. The list is cut into pairs, and each
 * pair becomes one RowText, with optional content before and after the rows.
 */
import type { ReactNode } from 'react';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { AppText } from './AppText';
import { RowText } from './RowText';
import type { SectionValue } from './SectionText';
import { Space } from './Space';

export type RowDataItem = { title?: string; subtitle?: SectionValue; link?: boolean };

type RowDataCardProps = {
  data: RowDataItem[];
  /**
   * Without a title the gap above the card goes too, while the one below stays. If paddingHeight
   * is not given, the outer gaps take the default of Space, and the gap between title and card is
   * rV(12).
   */
  title?: string;
  preRowsComponent?: ReactNode;
  postRowsComponent?: ReactNode;
  /** The height of the gaps around the card. */
  paddingHeight?: number;
};

/** A card of labelled values, two a row. */
export function RowDataCard({
  data,
  title,
  preRowsComponent,
  postRowsComponent,
  paddingHeight,
}: RowDataCardProps) {
  // Each even index starts a pair and odd ones add nothing: three items give (0, 1) and (2,
  // undefined). The last right cell then has neither title nor subtitle, so RowText leaves it out.
  const pairs = data.flatMap((left, index) => (index % 2 ? [] : [{ left, right: data[index + 1] }]));
  return (
    <>
      {title && (
        <>
          <Space height={paddingHeight} />
          <AppText variation="mediumButton" style={{ color: KivoColors.black, alignSelf: 'flex-start' }}>
            {title}
          </AppText>
          <Space height={paddingHeight ?? rV(12)} />
        </>
      )}
      <ShadowView hasPaddingHorizontal hasPaddingVertical>
        {preRowsComponent}
        {pairs.map(({ left, right }, index) => (
          <RowText
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no identity and keep no state
            key={index}
            leftTitle={left.title}
            leftSubtitle={left.subtitle}
            leftLink={left.link}
            rightTitle={right?.title}
            rightSubtitle={right?.subtitle}
            rightLink={right?.link}
            noLeftSubtitleLimit
            noRightSubtitleLimit
            hasMarginTop={index > 0}
          />
        ))}
        {postRowsComponent}
      </ShadowView>
      <Space height={paddingHeight} />
    </>
  );
}
