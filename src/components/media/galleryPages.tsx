/*
 * Supplies samples of the banner, the document tile and the PDF window, each under its component's
 * name. The banner and the PDF samples are components, since they hold what is open or marked,
 * while the others are fixed elements. The banner and its full-screen slider share one list of
 * pictures, and the tiles and the PDF window share one lease.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { IS_RTL, rS, WP } from '@/core/theme/scale';
import { FileIcon } from '@/icons/general';
import { BannerSlider } from './BannerSlider';
import { DocumentItem } from './DocumentItem';
import { ImageSlider } from './ImageSlider';
import { PDFView } from './PDFView';

/**
 * The id becomes part of the address, as in /stored/1000001.webp, and isn't kept as a field.
 */
const pictures = [1000001, 1000002, 1000003].map(id => ({ url: `/stored/${id}.webp` }));
const edgeToEdge = { marginHorizontal: -12 };

/**
 * Read once, when the module loads, so a window with a location must exist by then. The origin
 * makes the address absolute.
 */
const lease = {
  name: IS_RTL ? 'عقد الإيجار الموحد' : 'Unified lease contract',
  url: `${window.location.origin}/stored/leases/1/lease.pdf`,
  date: '2025-03-09',
};

export default {
  // The zoom button and a press on the picture set the same flag, so either opens the slider.
  BannerSlider: function Banner() {
    const [isZoomed, setIsZoomed] = useState(false);
    const [isFavourite, setIsFavourite] = useState(false);
    return (
      <>
        <BannerSlider
          bannerData={pictures}
          hasZoom
          onZoomPress={() => setIsZoomed(true)}
          onImagePress={() => setIsZoomed(true)}
          hasHeader
          id={1}
          hasFavoriteIcon
          isFavourite={isFavourite}
          onFavouriteNotLoggedPress={() => setIsFavourite(!isFavourite)}
          bannerContainerStyle={edgeToEdge}
        />
        <ImageSlider media={pictures} isModalVisible={isZoomed} setIsModalVisible={setIsZoomed} />
      </>
    );
  },
  'BannerSlider without pictures': <BannerSlider bannerData={[]} bannerContainerStyle={edgeToEdge} />,
  DocumentItem: (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: WP(3) }}>
      <DocumentItem item={lease} />
      <DocumentItem item={{ ...lease, url: 'dues.xlsx', selected: true }} enableEdit />
      <DocumentItem item={{ name: 'ID.docx', url: null }} enableEdit />
      <DocumentItem item={lease} icon={<FileIcon />} width={rS(105)} />
    </View>
  ),
  PDFView: function Paper() {
    const [visible, setVisible] = useState(false);
    return (
      <>
        <MainButton variation="textBordered" title="PDFView" onPress={() => setVisible(true)} />
        <PDFView source={{ uri: lease.url }} visible={visible} onRequestClose={() => setVisible(false)} />
      </>
    );
  },
};
