import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import type { LoopingVideoProps } from './LoopingVideo.web';

export function LoopingVideo({ uri, fillMode, onSize, onStateChange }: LoopingVideoProps) {
  const player = useVideoPlayer({ uri, headers: { 'User-Agent': 'Tillora' } }, (created) => {
    created.loop = true;
    created.muted = true;
    created.audioMixingMode = 'mixWithOthers';
    created.bufferOptions = { preferredForwardBufferDuration: 50, minBufferForPlayback: 2.5 };
    created.play();
  });
  useEventListener(player, 'sourceLoad', ({ availableVideoTracks }) => {
    if (availableVideoTracks[0]) onSize(availableVideoTracks[0].size);
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onStateChange('failed');
    if (status === 'loading') onStateChange('buffering');
    if (status === 'readyToPlay') onStateChange('playing');
  });
  return (
    <VideoView
      player={player}
      contentFit={fillMode}
      nativeControls={false}
      surfaceType="textureView"
      useExoShutter={false} // the poster shows through until the first frame
      onFirstFrameRender={() => onStateChange('playing')}
      style={StyleSheet.absoluteFill}
    />
  );
}
