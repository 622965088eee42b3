import type { ParseKeys } from 'i18next';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { RowDataCard } from '@/components/text/RowDataCard';
import type { SectionValue } from '@/components/text/SectionText';

export type Fact = [title: ParseKeys, value: SectionValue | undefined];

/** A card of labelled values. One that is unknown shows as "--"; an empty text is left out. */
export function ContactFacts({
  facts,
  ...card
}: { facts: Fact[] } & Omit<ComponentProps<typeof RowDataCard>, 'data'>) {
  const { t } = useTranslation();
  const data = facts
    .filter(([, value]) => value !== '')
    .map(([title, value]) => ({ title: t(title), subtitle: value ?? t('na') }));
  return <RowDataCard {...card} data={data} />;
}
