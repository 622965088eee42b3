import { NavigationContext } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useContext, useEffect, useRef } from 'react';
import type { FieldErrors, FieldValues, UseFormReturn } from 'react-hook-form';
import { useHasBeen } from '@/components/useHasBeen';
import { markFields } from '@/core/errors';
import { isLatest } from '@/core/query';
import { tellInvalid } from './tellInvalid';
import { useIsUploading } from './uploads';

export type SaveOptions<Values extends FieldValues, Valid> = {
  form: UseFormReturn<Values, unknown, Valid>;
  /** Gets the valid values. */
  onSave: (values: Valid) => void;
  /** The `useChange` that `onSave` starts. The button waits for it, and what it says of a field is put under that. */
  change?: { isPending: boolean; error: unknown };
  /** Brings what the form begins with. Its first press waits for the latest; a next one not for what is read again. */
  stored?: UseQueryResult<unknown>;
  /** In place of telling the first message. */
  onInvalid?: (errors: FieldErrors<Values>) => void;
};

/** The press that saves a form. `FormPage` has it; a form in a sheet gives it to a button of its own. */
export function useSave<Values extends FieldValues, Valid>({
  form,
  onSave,
  change,
  stored,
  onInvalid = tellInvalid,
}: SaveOptions<Values, Valid>) {
  const navigation = useContext(NavigationContext);
  const isUploading = useIsUploading(form.control);
  const isSaving = change?.isPending ?? false;
  const wasSent = useHasBeen(isSaving);
  const failure = change?.error;
  useEffect(() => markFields(failure, form.setError), [failure, form.setError]);

  // Kept when the record is read again: whatever is typed until it is stored, then what differs from what was sent.
  const isEdit = Boolean(stored);
  const isStored = !isSaving && !failure;
  const sent = useRef<Values>(undefined);
  useEffect(() => {
    if (isEdit && isSaving) sent.current = form.getValues();
    const known = (isStored ? sent.current : {}) as Values;
    if (sent.current) form.resetDefaultValues(known, { keepDirty: !isStored });
  }, [isEdit, isSaving, isStored, form]);

  const isChecking = useRef(false);
  const save = async () => {
    // A saved form can still be pressed while its screen slides away.
    if (isChecking.current || isSaving || isUploading || navigation?.isFocused() === false) return;
    isChecking.current = true;
    // What the server has said of a field that the form lacks would otherwise hold it up for good.
    form.clearErrors();
    try {
      await form.handleSubmit(values => onSave(values), onInvalid)();
    } finally {
      isChecking.current = false;
    }
  };

  return { save, isSaving, isReady: !isUploading && (!stored || wasSent || isLatest(stored)) };
}
