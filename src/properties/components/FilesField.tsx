import { useQueryClient } from '@tanstack/react-query';
import type { ParseKeys } from 'i18next';
import { useState } from 'react';
import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { maxDocumentSize } from '@/components/filters/catalogs';
import { type HeldFile, isStored } from '@/components/media/heldFiles';
import {
  UploadPictureDialogue,
  type UploadPictureDialogueProps,
} from '@/components/media/UploadPictureDialogue';
import { FILE_TYPE } from '@/device/documents';
import { detailsKeys } from '../data/propertiesList';

const kinds = {
  photos: { maxFiles: 10, maxSize: 20, note: 'communityForm.photoNote' },
  documents: {
    pickerType: 'file',
    filesTypes: [...new Set(Object.values(FILE_TYPE))],
    maxFiles: 10,
    maxSize: maxDocumentSize,
    note: 'communityForm.documentNote',
  },
  floorPlans: { maxFiles: 6, maxSize: 15, note: 'unitForm.floorNotes' },
} satisfies Record<string, UploadPictureDialogueProps & { note: ParseKeys }>;

type FilesFieldProps<Values extends FieldValues> = Pick<UseControllerProps<Values>, 'control' | 'name'> &
  Pick<UploadPictureDialogueProps, 'title' | 'noteText' | 'fileTag' | 'model_type'> & {
    kind: keyof typeof kinds;
  };

/** One field of a form that holds files. They are stored when they are picked, and deleted when they are removed. */
export function FilesField<Values extends FieldValues>({
  control,
  name,
  kind,
  ...props
}: FilesFieldProps<Values>) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { field } = useController({ control, name });
  const [first] = useState<HeldFile[]>(field.value);
  const { note, ...limits } = kinds[kind];
  return (
    <UploadPictureDialogue
      noteText={t(note)}
      {...limits}
      {...props}
      oldData={first}
      setPreview={files => {
        if (files === first) return;
        // A file that was removed is gone from the record at once, whether the form is saved or not.
        if (files.length < field.value.length) {
          for (const queryKey of detailsKeys) void cache.invalidateQueries({ queryKey });
        }
        field.onChange(files);
      }}
    />
  );
}

/** Whether files of these fields are still on their way. */
export const areUploading = (fields: HeldFile[][]) => !fields.flat().every(isStored);
