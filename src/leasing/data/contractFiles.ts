import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { type FileRecord, imagePart } from '@/data/fileRequests';
import { i18n } from '@/localization/i18n';

export type ContractFile = Pick<FileRecord, 'id' | 'url'>;

export type PickedContract = {
  path: string;
  filename?: string | null;
  mime?: string;
  fileType: 'image' | 'file';
};

/** The end of its address; as it stands where that can't be decoded. */
export function fileNameOf({ url }: ContractFile) {
  const name = url?.split(/[?#]/)[0]?.split('/').at(-1) ?? '';
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

const keyOf = (leaseId?: number) => [`RENTAL-CONTRACTS-${leaseId}`];

export const useContractFiles = (leaseId?: number) =>
  useQuery({
    queryKey: keyOf(leaseId),
    queryFn: () =>
      getData<ContractFile[]>(mngmtHttp, '/images/models', { model_type: 'lease', model_id: leaseId }),
    enabled: leaseId !== undefined,
  });

const deleteContracts = ({ id }: { id: number }) => mngmtHttp.delete(pathTo('/images', id));

export const useDeleteContract = (leaseId?: number) =>
  useChange({
    send: deleteContracts,
    rowOf: ({ id }) => id,
    refreshes: [keyOf(leaseId)],
    onSuccess: (_answer, { id }) => dropFromCache([keyOf(leaseId)], id),
    success: i18n.t('rentalContractDeleted'),
  });

async function uploadDocument(file: PickedContract, leaseId?: number) {
  const body = new FormData();
  body.append('images[]', await imagePart(file));
  body.append('name', 'Contract');
  body.append('tag', 'pdf_contract');
  body.append('model_type', 'lease');
  body.append('model_id', String(leaseId ?? ''));
  return mngmtHttp.post('/images', body);
}

export const useUploadContract = (leaseId?: number) =>
  useChange({
    send: ({ file }: { file: PickedContract }) => uploadDocument(file, leaseId),
    refreshes: [keyOf(leaseId)],
    success: i18n.t('documentUploaded'),
    tell: orMaybeSaved(),
  });
