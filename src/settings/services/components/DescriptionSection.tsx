import { ShadowView } from '@/components/frame/ShadowView';
import { SectionText, type SectionTextProps } from '@/components/text/SectionText';

/** A name on a card, over what it belongs to or what it costs. */
export const DescriptionSection = (texts: Pick<SectionTextProps, 'title' | 'subtitle'>) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical>
    <SectionText {...texts} reverseTextStyle noTitleLimit />
  </ShadowView>
);
