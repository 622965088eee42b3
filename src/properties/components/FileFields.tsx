import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { maxDocumentSize } from '@/components/filters/catalogs';
import type { FileRecord } from '@/components/media/fileRequests';
import { UploadPictureDialogue } from '@/components/media/UploadPictureDialogue';
import { FILE_TYPE } from '@/device/documents';

type FileFieldProps = {
  /** The files that the edited record has already. */
  stored?: FileRecord[] | null;
  setIds: (ids: number[]) => void;
  /** Of `useUploads`. */
  setLoading: (isLoading: boolean) => void;
  title?: string;
  noteText?: string;
};

/** Whether any of a form's file fields is uploading. Each field tells it of its beginning and its end. */
export function useUploads() {
  const [running, setRunning] = useState(0);
  return {
    isUploading: running > 0,
    setLoading: (isLoading: boolean) => setRunning(now => now + (isLoading ? 1 : -1)),
  };
}

/** The photos of a community, building or unit. */
export function PhotosField({ stored, setIds, setLoading, title, noteText }: FileFieldProps) {
  const { t } = useTranslation();
  return (
    <UploadPictureDialogue
      oldData={stored ?? []}
      setData={setIds}
      setLoading={setLoading}
      maxFiles={10}
      maxSize={20}
      title={title}
      noteText={noteText ?? t('communityForm.photoNote')}
    />
  );
}

const documentTypes = [...new Set(Object.values(FILE_TYPE))];

type DocumentsFieldProps = FileFieldProps & { fileTag: string; model_type: string };

/** The documents of a community, building or unit. */
export function DocumentsField({ stored, setIds, noteText, ...field }: DocumentsFieldProps) {
  const { t } = useTranslation();
  return (
    <UploadPictureDialogue
      {...field}
      oldData={stored ?? []}
      setData={setIds}
      pickerType="file"
      filesTypes={documentTypes}
      maxFiles={10}
      maxSize={maxDocumentSize}
      noteText={noteText ?? t('communityForm.documentNote')}
    />
  );
}

/** The floor plans of a unit. */
export function FloorPlansField({ stored, setIds, setLoading }: FileFieldProps) {
  const { t } = useTranslation();
  return (
    <UploadPictureDialogue
      oldData={stored ?? []}
      setData={setIds}
      setLoading={setLoading}
      maxFiles={6}
      maxSize={15}
      title={t('unitForm.uploadFloorPlans')}
      noteText={t('unitForm.floorNotes')}
    />
  );
}
