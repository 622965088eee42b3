import { useQueryClient } from '@tanstack/react-query';
import type { ParseKeys } from 'i18next';
import type { FieldValues } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FilesField, type FilesFieldProps } from '@/components/forms/FilesField';
import type { UploadPictureDialogueProps } from '@/components/media/UploadPictureDialogue';
import { maxDocumentSize } from '@/data/catalogs';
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

/** The photos, documents or floor plans of a community, building or unit. */
export function PropertyFilesField<Values extends FieldValues>({
  kind,
  ...props
}: FilesFieldProps<Values> & { kind: keyof typeof kinds }) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { note, ...limits } = kinds[kind];
  const refreshDetails = () => {
    for (const queryKey of detailsKeys) void cache.invalidateQueries({ queryKey });
  };
  return <FilesField noteText={t(note)} {...limits} {...props} onRemove={refreshDetails} />;
}
