import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { PDFView } from '@/components/media/PDFView';
import { Spinner } from '@/components/Spinner';
import { PopUp } from '@/components/sheets/PopUp';
import { type FileKind, useGenerateReport } from '../data/reports';
import { BottomSheetContent } from './BottomSheetContent';
import { ButtonBar } from './ButtonBar';

/** Has the report at the address made, and shows or saves it. */
export function BottomButton({ downloadURL }: { downloadURL: string }) {
  const { t } = useTranslation();
  const report = useGenerateReport(downloadURL);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [viewer, setViewer] = useState<{ isOpen: boolean; uri?: string | null }>({ isOpen: false });

  const closeSheet = () => setIsSheetOpen(false);
  const download = (saveAs: FileKind) => report.mutate({ saveAs, onSuccess: closeSheet });

  return (
    <>
      <ButtonBar
        titles={{ preview: t('Preview'), download: t('BulkUpload.Download') }}
        isBusy={report.isPending}
        onPreview={() => report.mutate({ onSuccess: uri => setViewer({ isOpen: true, uri }) })}
        onDownload={() => setIsSheetOpen(true)}
      />
      <PopUp visible={isSheetOpen} onRequestClose={closeSheet} hightSize={0.7} hasXCloseIcon={false}>
        {report.isPending ? (
          <Spinner size="large" style={StyleSheet.absoluteFill} />
        ) : (
          <BottomSheetContent
            texts={t('reports.leaseStatementContent', { returnObjects: true })}
            onClosePress={closeSheet}
            onDownloadPDFPress={() => download('pdf')}
            onDownloadExcelPress={() => download('xlsx')}
          />
        )}
      </PopUp>
      <PDFView
        source={viewer}
        visible={viewer.isOpen}
        onRequestClose={() => setViewer({ ...viewer, isOpen: false })}
      />
    </>
  );
}
