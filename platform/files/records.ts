import { refuse, refuseField } from '../common/answers';
import type { Moment } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';

/** What a file holds. It is read when somebody opens the file, and many files may share it. */
export type Content = {
  name: Text;
  mime: string;
  extension: string;
  read: () => BodyInit | Promise<BodyInit>;
};

export type StoredFile = {
  id: number;
  content: Content;
  created_at: Moment;
  notes?: string;
  /** The saved record that it was sent for afterwards. Forms name their files by id instead. */
  attachedTo?: { model_type: string; model_id: number };
};

/** A record's files. The list is replaced, never changed; an id may outlive its file. */
export type FileIds = readonly number[];

// Uploads count from 1, however many files are seeded.
export const fileRecords = () => ({ files: new Table<StoredFile>(1_000_001), lastUpload: 0 });

/** Keeps a seeded or a generated file. */
export const addFile = ({ files }: Company, content: Content, created_at = Date.now()) =>
  files.add({ content, created_at });

const largest = 25 * 1024 * 1024;
const accepted = /^(image\/.+|text\/(plain|csv)|application\/(pdf|msword|vnd\.(ms-|openxmlformats-).+))$/;

/** Checks and keeps a part of a form. */
export function addUpload(company: Company, field: string, file: FormDataEntryValue | null, name?: string) {
  if (!(file instanceof File)) refuseField(field, ['الملف مطلوب', 'A file is required']);
  if (file.size > largest) refuse(413, ['الملف كبير جدًا', 'The file is too large']);
  if (file.size === 0) refuseField(field, ['الملف فارغ', 'The file is empty']);
  if (!accepted.test(file.type)) {
    refuseField(field, ['نوع الملف غير مقبول', 'The type of the file is not accepted']);
  }
  const extension = /\.(\w+)$/.exec(file.name)?.[1]?.toLowerCase() ?? 'jpg';
  const content = { name: name || file.name, mime: file.type, extension, read: () => file };
  company.lastUpload += 1;
  return company.files.add({ id: company.lastUpload, content, created_at: Date.now() });
}

/** Files that were deleted in the meantime can't be part of a form. */
export function checkFiles({ files }: Company, fields: Record<string, FileIds>) {
  for (const [field, ids] of Object.entries(fields)) {
    if (!ids.every(id => files.get(id))) {
      refuseField(field, ['أحد الملفات لم يعد موجودًا', 'One of the files no longer exists']);
    }
  }
}

/** In the order in which they were sent. */
export const attachedTo = ({ files }: Company, model_type: string, model_id: number): FileIds =>
  files
    .filter(({ attachedTo }) => attachedTo?.model_id === model_id && attachedTo.model_type === model_type)
    .map(({ id }) => id);
