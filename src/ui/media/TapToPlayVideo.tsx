import { Asset } from 'expo-asset';
import { Image, type ImageSource } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CenterView } from '../layout';
import { LoopingVideo } from './LoopingVideo';
import { Spinner } from '../feedback/Spinner';
import { COLOR_WHITE } from '../theme';
import { OpacityPressable } from '../touch/OpacityPressable';

type TapToPlayVideoProps = {
  /** Address of an MP4 file. */
  uri: string;
  /** Shown until the first frame. */
  poster?: ImageSource | number;
  /** Width to height, until the poster or the video tells. */
  fallbackAspectRatio?: number;
  borderRadius?: number;
  fillMode?: 'cover' | 'contain';
};

const getRatio = ({ width, height }: { width?: number | null; height?: number | null }) =>
  width && height ? width / height : undefined;

/** A short silent video that plays over and over. */
export function TapToPlayVideo({
  uri,
  poster,
  fallbackAspectRatio = 16 / 9,
  borderRadius = 8,
  fillMode = 'cover',
}: TapToPlayVideoProps) {
  const [hasPicture, setHasPicture] = useState(false); // the video's own, in place of the poster
  const [isPlaying, setPlaying] = useState(false);
  const [videoRatio, setVideoRatio] = useState<number>();
  const posterRatio = poster && getRatio(typeof poster === 'number' ? Asset.fromModule(poster) : poster);
  return (
    <OpacityPressable
      aria-hidden // it shows what the text beside it says
      accessibilityRole="image"
      tabIndex={-1}
      style={[styles.frame, { borderRadius, aspectRatio: videoRatio ?? (posterRatio || fallbackAspectRatio) }]}
    >
      <LoopingVideo
        uri={uri}
        fillMode={fillMode}
        onSize={(size) => setVideoRatio(getRatio(size))}
        onStateChange={(state) => {
          setPlaying(state === 'playing');
          if (state !== 'buffering') setHasPicture(state === 'playing');
        }}
      />
      {poster && !hasPicture && (
        <Image source={poster} accessibilityLabel="" contentFit={fillMode} style={StyleSheet.absoluteFill} />
      )}
      {!isPlaying && (
        <CenterView style={[StyleSheet.absoluteFill, styles.overlay]}>
          <Spinner color={COLOR_WHITE} />
        </CenterView>
      )}
    </OpacityPressable>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', overflow: 'hidden' },
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
