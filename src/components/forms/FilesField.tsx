import { useState } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { View } from 'react-native';
import {
  UploadPictureDialogue,
  type UploadPictureDialogueProps,
} from '@/components/media/UploadPictureDialogue';
import { ErrorText } from '@/components/text/ErrorText';
import type { HeldFile } from '@/data/heldFiles';
import type { FieldProps } from './field';
import { setUploading } from './uploads';

export type FilesFieldProps<Values extends FieldValues> = FieldProps<Values> &
  Omit<UploadPictureDialogueProps, 'oldData' | 'setPreview' | 'setLoading'>;

/**
 * One field of a form that holds files; `idsOf` gives what is sent of them.
 * They are stored when they are picked, and the form's Save waits for that.
 */
export function FilesField<Values extends FieldValues>({
  control,
  name,
  rules,
  ...props
}: FilesFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules });
  const [first] = useState<HeldFile[]>(field.value ?? []);
  return (
    <View>
      <UploadPictureDialogue
        {...props}
        oldData={first}
        setLoading={isLoading => setUploading(control, isLoading)}
        setPreview={files => files === first || field.onChange(files)}
      />
      <ErrorText error={fieldState.error} />
    </View>
  );
}
