import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { Section } from './Section';

const LONGEST = 100;

type DescriptionProps = { title: string; description?: string | null };

/** A text of which only the beginning is shown until the user wants all of it. */
export function DescriptionWithShowMore({ title, description }: DescriptionProps) {
  const { t } = useTranslation();
  // The text that is shown whole; another one begins short again.
  const [opened, setOpened] = useState<string>();
  if (!description) return null;

  const isLong = description.length > LONGEST;
  const isOpen = opened === description;
  return (
    <Section title={title}>
      <AppText variation="mediumText">
        {isLong && !isOpen ? `${description.slice(0, LONGEST)}... ` : `${description} `}
        {isLong && (
          <AppText
            role="button"
            variation="mediumText"
            onPress={() => setOpened(isOpen ? undefined : description)}
            style={{ color: KivoColors.kivo_primary_main }}
          >
            {t(isOpen ? 'readLess' : 'readMore')}
          </AppText>
        )}
      </AppText>
    </Section>
  );
}
