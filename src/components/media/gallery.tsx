/*
 * Supplies named samples of the media components: upload fields, tiles, attachments, pictures, and
 * buttons that open windows or call a device function. Entries that keep state are small
 * components, and the others are ready-made elements. Most draw on one shared list of file
 * records, picked out by position or by id. In the upload sample, the field reports its stored ids
 * and its loading state through callbacks, and the text under it prints both.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DropDownAlert } from '@/components/alerts/DropDownAlert';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { saveToClipBoard } from '@/core/clipboard';
import { platformAddress } from '@/core/config/addresses';
import type { FileRecord } from '@/data/fileRequests';
import { FILE_TYPE } from '@/device/documents';
import { downloadFile } from '@/device/downloadFile';
import { AppImage, AppImageLoading } from './AppImage';
import { AttachmentCard, ImagePlaceholder } from './AttachmentCard';
import { DefaultNoImage } from './DefaultNoImage';
import { GalleryPromptModal } from './GalleryPromptModal';
import { ImageSlider } from './ImageSlider';
import { PictureContainer } from './PictureContainer';
import { UploadButton } from './UploadButton';
import { UploadPictureDialogue } from './UploadPictureDialogue';

/**
 * Builds a picture as a data address, so no image file has to be served for it. The markup must be
 * encoded, because the # of a colour would otherwise begin the address's fragment and cut the
 * drawing off.
 */
const drawn = (sky: string, ground: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400"><rect width="600" height="400" fill="${sky}"/><path d="M0 400V260L150 160L300 260L420 190L600 300V400Z" fill="${ground}"/></svg>`,
  )}`;

/**
 * Order and ids both matter here: the samples take entries by index or slice, while the viewer
 * leaves out id 2. The third record has no name, so that case is shown too.
 */
const files: FileRecord[] = [
  { id: 1, url: drawn('#BFE3F2', '#8AA67A'), name: 'واجهة المبنى.jpg', mime: 'image/jpeg' },
  { id: 2, url: '/contract.pdf', name: 'lease-contract-2024-signed.pdf', mime: 'application/pdf' },
  { id: 3, url: drawn('#F6D9B8', '#AF7C58'), mime: 'image/png' },
  { id: 4, url: '/missing.png', name: 'broken.png', mime: 'image/png' },
];

/**
 * A list of one. Together with maxFiles={1} it gives the full field, where 1 < 1 is false and the
 * picker isn't drawn.
 */
const picture = files.slice(0, 1);
/**
 * A file with a path and no id, unlike the records above; its tile is drawn with a progress of
 * 0.6.
 */
const photo = { path: picture[0]?.url ?? '', mime: 'image/jpeg', size: 90_000 };

/**
 * With two files stored as 4 and 7 and a third on its way, the line reads "ids: 4 7 …". At three
 * held files the picker goes, and it returns once one is removed or fails.
 */
function Uploads() {
  const [ids, setIds] = useState<number[]>([]);
  const [isLoading, setIsLoading] = useState(false);
  return (
    <View>
      <UploadPictureDialogue maxFiles={3} maxSize={1} setData={setIds} setLoading={setIsLoading} />
      <AppText>{`ids: ${ids.join(' ')}${isLoading ? ' …' : ''}`}</AppText>
      <DropDownAlert />
    </View>
  );
}

function Prompt() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <MainButton variation="textBordered" title="GalleryPromptModal" onPress={() => setIsVisible(true)} />
      <GalleryPromptModal visible={isVisible} setVisible={setIsVisible} />
    </>
  );
}

/**
 * The slider gets records 1, 3 and 4, since the PDF isn't a picture.
 */
function Viewer() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <MainButton variation="textBordered" title="ImageSlider" onPress={() => setIsVisible(true)} />
      <ImageSlider
        media={files.filter(({ id }) => id !== 2)}
        isModalVisible={isVisible}
        setIsModalVisible={setIsVisible}
      />
    </>
  );
}

const nothing = () => {};

/**
 * A value is either a component or an element, so whoever reads this map has to handle both.
 * Uploads, Prompt and Viewer are passed uncalled because their hooks need a component to run in.
 */
export default {
  uploads: Uploads,
  'documents, one held': (
    <UploadPictureDialogue
      pickerType="file"
      filesTypes={Object.values(FILE_TYPE)}
      oldData={files.slice(1, 2)}
      setData={nothing}
      setLoading={nothing}
    />
  ),
  full: <UploadPictureDialogue maxFiles={1} oldData={picture} setData={nothing} setLoading={nothing} />,
  tiles: (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      <PictureContainer idx={0} media={[photo]} progress={0.6} />
      <PictureContainer idx={0} media={files} />
      <PictureContainer idx={1} media={files} pickerType="file" />
      <PictureContainer idx={3} media={files} />
    </View>
  ),
  attachments: <AttachmentCard images={files} onRemove={nothing} />,
  document: <AttachmentCard pdf={{ url: '/pages/terms/vora/en' }} />,
  'one address': <ImagePlaceholder isDetails img={files[2]?.url ?? ''} idx={0} />,
  'single picture': (
    <View style={{ gap: 12 }}>
      <UploadButton errors="Please add a picture" />
      <UploadButton hideLabel media={photo && [photo]} />
    </View>
  ),
  pictures: (
    <View style={{ flexDirection: 'row', height: 90, gap: 8 }}>
      {[
        <AppImage key="picture" source={files[0]?.url} />,
        <AppImage key="none" />,
        <AppImageLoading key="loading" imageURL={files[2]?.url} />,
        <DefaultNoImage key="placeholder" />,
      ].map(element => (
        <View key={element.key} style={{ flex: 1 }}>
          {element}
        </View>
      ))}
    </View>
  ),
  prompt: Prompt,
  viewer: Viewer,
  download: (
    <MainButton
      variation="textBordered"
      title="downloadFile"
      onPress={() => downloadFile(`${platformAddress}/pages/terms/vora/en`, 'html')}
    />
  ),
  clipboard: (
    <View style={{ height: 160 }}>
      <MainButton
        variation="textBordered"
        title="saveToClipBoard"
        onPress={() => saveToClipBoard('A-1204')}
      />
    </View>
  ),
};
