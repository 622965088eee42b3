import { getDocumentAsync } from 'expo-document-picker';
import { inSystemWindow } from './windows';

/** The extensions that forms may ask for, with their content types. */
const contentTypes = {
  webp: 'image/webp',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  png: 'image/png',
  svg: 'image/svg+xml',
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  csv: 'text/csv',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  txt: 'text/plain',
};

export const perPlatformTypes = {
  WEBP: contentTypes.webp,
  JPEG: contentTypes.jpeg,
  JPG: contentTypes.jpg,
  PNG: contentTypes.png,
};

export const FILE_TYPE = {
  images: 'image/*',
  SVGAndroid: contentTypes.svg,
  SVGIOS: contentTypes.svg,
  WEBP: contentTypes.webp,
  PDF: contentTypes.pdf,
  DOC: contentTypes.doc,
  DOCX: contentTypes.docx,
  XLS: contentTypes.xls,
  XLSX: contentTypes.xlsx,
  csv: contentTypes.csv,
  PPT: contentTypes.ppt,
  PPTX: contentTypes.pptx,
  TXT: contentTypes.txt,
};

const { PDF, DOC, DOCX, XLS, XLSX } = FILE_TYPE;
export const FILE_TYPE_NO_POWERPOINT_TEXT_SVG = [
  PDF,
  DOC,
  DOCX,
  XLS,
  XLSX,
  ...Object.values(perPlatformTypes),
];
export const FILE_TYPE_IMAGES_AND_SVG = [...Object.values(perPlatformTypes), contentTypes.svg];

export type PickedDocument = { uri: string; name: string; type: string; size: number };

/** Some systems tell no content type, or a general one; then the extension speaks. */
function contentTypeOf(name: string, told = '') {
  const extension = name.split('.').at(-1)?.toLowerCase() as keyof typeof contentTypes;
  return contentTypes[extension] ?? (told || 'application/octet-stream');
}

/** What the user chose; nothing when he chose nothing. */
export async function chooseDocuments(types: string[], multiple = false): Promise<PickedDocument[]> {
  const { assets } = await inSystemWindow(() => getDocumentAsync({ type: types, multiple }));
  return (assets ?? []).map(({ uri, name, mimeType, size = 0 }) => ({
    uri,
    name,
    type: contentTypeOf(name, mimeType),
    size,
  }));
}

/** A type may name a whole family: "image/*". */
export const isOfType = (type: string, types: string[]) =>
  types.some(wanted => wanted === type || wanted === '*/*' || wanted === type.replace(/\/.*/, '/*'));
