import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { PopUp } from '@/components/alerts/PopUp';

type DeletionProps = {
  title: string;
  text: string;
  isLoading: boolean;
  /** Calls `close` once it is done; after a failure the question stays. */
  onConfirm: (close: () => void) => void;
  /** The control that asks. */
  children: (button: { title: string; onPress: () => void }) => ReactNode;
};

/** A control that deletes, with the question that comes first. */
export function Deletion({ title, text, isLoading, onConfirm, children }: DeletionProps) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  return (
    <>
      {children({ title: t('delete'), onPress: () => setIsAsking(true) })}
      <PopUp
        variation="cancel"
        translation="translation"
        isCentered
        visible={isAsking}
        title={title}
        subtitle={text}
        isLoading={isLoading}
        onConfirm={() => onConfirm(close)}
        onRequestClose={close}
      />
    </>
  );
}
