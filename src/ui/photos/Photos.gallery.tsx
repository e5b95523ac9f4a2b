import { useState } from 'react';
import { View } from 'react-native';
import { noop } from '@/lib/values';
import { TapToPlayVideo } from '../media/TapToPlayVideo';
import { LocationImage } from './LocationImage';
import { LocationImageGallery } from './LocationImageGallery';
import { LocationImagePreview } from './LocationImagePreview';
import { PhotoPager } from './PhotoPager';

const draw = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900" viewBox="0 0 120 90"><rect width="120" height="90" fill="${colour}"/><circle cx="60" cy="45" r="30" fill="white"/></svg>`)}`;
const stored = ['seagreen', 'peru', 'steelblue'].map((colour, index) => ({ id: String(index), path: draw(colour) }));
const localImage = { uri: draw('darkkhaki'), name: 'leaf.jpg', type: 'image/jpeg', width: 1200, height: 900 };
const wait = () => new Promise<boolean>((resolve) => setTimeout(() => resolve(false), 2000));
const tile = { width: 160 };

export default {
  LocationImage: () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      <LocationImage image={{ localId: 'a', remoteImage: stored[0] }} removable onImageRemove={wait} style={tile} />
      <LocationImage image={{ localId: 'b', localImage }} removable onImageRemove={wait} style={tile} />
      <LocationImage image={{ localId: 'd', localImage, hasFailed: true }} removable onSendAgain={noop} style={tile} />
      <LocationImage
        image={{ localId: 'c', remoteImage: stored[1] }}
        removable
        confirmBeforeRemove
        onImageRemove={wait}
        onlyTopBorderRadius
        style={tile}
      />
    </View>
  ),
  PhotoPager: () => (
    <PhotoPager
      photos={stored}
      keyExtractor={({ id }) => id}
      renderPhoto={(remoteImage) => <LocationImage image={{ localId: '', remoteImage }} removable />}
    />
  ),
  LocationImagePreview: () => {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <LocationImagePreview image={stored[1]} currentIndex={2} total={3} onImagePress={() => setOpen(true)} />
        <LocationImageGallery
          images={stored.map(({ path }) => ({ url: path }))}
          currentImage={1}
          isActive={isOpen}
          onGalleryClose={() => setOpen(false)}
        />
      </>
    );
  },
  'TapToPlayVideo without its video': () => (
    <TapToPlayVideo uri="missing.mp4" poster={{ uri: stored[2].path, width: 1200, height: 900 }} />
  ),
};
