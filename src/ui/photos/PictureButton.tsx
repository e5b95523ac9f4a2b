import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import type { PickedPhoto } from '@/platform/photos';
import { fitPhoto } from '@/platform/photos/compressPhoto';
import { AppText } from '../AppText';
import { Spinner } from '../feedback/Spinner';
import { CenterView } from '../layout';
import { COLOR_MAIN } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';
import { choosePhotos } from './choosePhotos';

/** Of its longer side; it is shown small everywhere. */
const MOST_PIXELS = 400;

type PictureButtonProps = {
  label: string;
  /** A picture is on its way up. */
  busy: boolean;
  /** Called as soon as one is chosen: making it small may take a second, and nothing is saved without it meanwhile. */
  onPick: (photo: Promise<PickedPhoto>) => void;
  /** The present picture */
  children: ReactNode;
};

/** The picture of a person or company. A press chooses another one. */
export function PictureButton({ label, busy, onPick, children }: PictureButtonProps) {
  const { t } = useIntl();
  const choose = () => choosePhotos(([photo]) => onPick(fitPhoto(photo, MOST_PIXELS)));
  return (
    <CenterView style={styles.place}>
      {busy ? (
        <>
          <Spinner color={COLOR_MAIN} />
          <AppText>{t('labels.loading')}</AppText>
        </>
      ) : (
        <Touchable onPress={choose} hitSlop={hitSlop(15, 50)} style={styles.button}>
          {children}
          <AppText style={styles.label}>{label}</AppText>
        </Touchable>
      )}
    </CenterView>
  );
}

const styles = StyleSheet.create({
  place: { gap: 8, minHeight: 132 },
  button: { alignItems: 'center', gap: 8 },
  label: { fontSize: 14, color: COLOR_MAIN },
});
