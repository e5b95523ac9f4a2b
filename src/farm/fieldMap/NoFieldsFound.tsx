import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { FIELD_FILTER_HEIGHT } from './sizes';

/** A map without fields says nothing by itself: this card tells whether it is the filter, or the farm has none. */
export function NoFieldsFound({ isFiltered = true }: { isFiltered?: boolean }) {
  const { t } = useIntl();
  return (
    <View style={styles.room}>
      <View style={styles.card}>
        {isFiltered ? (
          <NoData isFiltered title={t('fields.emptyFilteredList.title')}>
            {t('fields.emptyFilteredList.message')}
          </NoData>
        ) : (
          <NoData title={t('fields.emptyFieldList.title')} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: FIELD_FILTER_HEIGHT,
    left: 16,
    right: 16,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  card: { paddingVertical: 16, borderRadius: 8, backgroundColor: COLOR_WHITE, ...elevation(4) },
});
