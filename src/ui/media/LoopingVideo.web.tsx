export type LoopingVideoProps = {
  uri: string;
  fillMode: 'cover' | 'contain';
  onSize: (size: { width: number; height: number }) => void;
  onStateChange: (state: 'buffering' | 'playing' | 'failed') => void;
};

export const LoopingVideo = ({ uri, fillMode, onSize, onStateChange }: LoopingVideoProps) => (
  <video
    src={uri}
    autoPlay
    loop
    muted
    playsInline
    onLoadedMetadata={({ currentTarget }) =>
      onSize({ width: currentTarget.videoWidth, height: currentTarget.videoHeight })
    }
    onPlaying={() => onStateChange('playing')}
    onWaiting={() => onStateChange('buffering')}
    onError={() => onStateChange('failed')}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fillMode }}
  />
);
