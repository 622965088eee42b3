import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type HeldFile, idsOf, isStored, useHeldFiles } from '@/data/heldFiles';
import { DocumentPickerModal, type PickerType } from './DocumentPickerModal';
import { PictureContainer } from './PictureContainer';

export type UploadPictureDialogueProps = {
  /** Given the ids of the stored files after every change. */
  setData?: (ids: number[]) => void;
  /** Told whether files are on their way, or are being removed. */
  setLoading?: (isLoading: boolean) => void;
  maxFiles?: number;
  /** Megabytes a file. */
  maxSize?: number;
  pickerType?: PickerType;
  filesTypes?: string[];
  /** What the platform files the uploads under. */
  fileTag?: string;
  model_type?: string;
  title?: string;
  subtitle?: string;
  noteText?: string;
  customHeight?: number;
  /** Files that the record has already, or that were on their way when the field was last shown; read once. */
  oldData?: HeldFile[];
  /** Given the files themselves after every change. */
  setPreview?: (files: HeldFile[]) => void;
  /** Told of each stored file that was removed, also when the form has been left. */
  onRemove?: (id: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The field of a form that holds photos or documents. They are stored as soon as they are picked. */
export function UploadPictureDialogue({
  setData,
  setLoading,
  maxFiles = 10,
  pickerType = 'images',
  fileTag,
  model_type,
  subtitle,
  noteText,
  oldData,
  setPreview,
  onRemove,
  containerStyle,
  ...box
}: UploadPictureDialogueProps) {
  const files = useHeldFiles(oldData, { fileTag, model_type, onRemove });
  const { held } = files;
  const isLoading = files.isRemoving || !held.every(isStored);

  const report = useEffectEvent((now: HeldFile[]) => {
    setData?.(idsOf(now));
    setPreview?.(now);
  });
  useEffect(() => report(held), [held]);

  const reportLoading = useEffectEvent((isRunning: boolean) => setLoading?.(isRunning));
  useEffect(() => {
    if (!isLoading) return;
    reportLoading(true);
    return () => reportLoading(false);
  }, [isLoading]);

  return (
    <View style={containerStyle}>
      {held.length < maxFiles && (
        <DocumentPickerModal
          {...box}
          isRequests
          pickMultiImages
          documentValue={held}
          setDocumentValue={picked => files.onDocumentPick([picked].flat())}
          maxFiles={maxFiles}
          pickerType={pickerType}
          subTitle={subtitle}
          noteTitle={noteText}
        />
      )}
      <View style={styles.tiles}>
        {held.map((file, index) => (
          <PictureContainer
            key={isStored(file) ? file.id : 'uri' in file ? file.uri : file.path}
            idx={index}
            media={held}
            pickerType={pickerType}
            onRemoveHandler={files.onImgRemove}
            progress={files.progress.get(file)}
            onCancel={() => files.cancel(file)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 8 } });
