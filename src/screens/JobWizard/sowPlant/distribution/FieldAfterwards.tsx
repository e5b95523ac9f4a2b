import { StyleSheet, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import type { DraftField, DraftSowPlant } from '@/farm/jobDraft/types';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { sortOutVarieties } from '../logic';
import { DeletedVarietiesSection } from './DeletedVarietiesSection';
import { FieldInfoCard } from './FieldInfoCard';

/** What the job makes of the field, and what the field loses by it */
export function FieldAfterwards({ field, sowPlant }: { field: DraftField; sowPlant: DraftSowPlant }) {
  const { t } = useIntl();
  const { newFieldType } = sowPlant;
  const { activeVarieties, varietiesToDelete } = sortOutVarieties(sowPlant, field);
  return (
    <View style={styles.parts}>
      <FieldInfoCard field={field} newFieldType={newFieldType} varieties={activeVarieties} />
      {varietiesToDelete.length > 0 && <DeletedVarietiesSection varieties={varietiesToDelete} />}
      {newFieldType === FieldTypeEnum.Field && (
        <AppText style={styles.note}>{t('jobs.sowPlant.fieldDistribution.openFieldNote')}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ parts: { gap: 16 }, note: { fontSize: 14 } });
