import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_40, COLOR_WHITE_60 } from '@/ui/theme';

type Photo = { id: string; path: string };

/** The first photos of a note: one over the whole width, or a large one beside two that share the other half */
export function NotePhotos({ photos }: { photos: readonly Photo[] }) {
  const { t } = useIntl();
  const [first, ...others] = photos;
  const beside = others.slice(0, 2);
  const hidden = others.length - beside.length;
  const draw = ({ id, path }: Photo) => (
    <Image key={id} source={path} accessibilityLabel={t('labels.photo')} contentFit="cover" style={styles.photo} />
  );
  return (
    <View style={styles.block}>
      {draw(first)}
      {beside.length > 0 && (
        <View style={styles.column}>
          {beside.map(draw)}
          {hidden > 0 && (
            <CenterView style={styles.veil}>
              <AppText weight="bold" style={styles.count}>
                +{hidden}
              </AppText>
            </CenterView>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', gap: 1, height: 208 },
  column: { flex: 1, gap: 1 },
  photo: { flex: 1 },
  veil: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '50%', backgroundColor: COLOR_BLACK_40 },
  count: { fontSize: 34, color: COLOR_WHITE_60 },
});
