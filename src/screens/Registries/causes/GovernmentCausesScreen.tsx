import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationTypeCheck } from '@/core/currentFarm';
import { useGovernmentCausesPaginated } from '@/farm/causes/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { PagedList } from '@/ui/feedback/PagedList';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';

/** The official causes of the farm's country: whoever treats a field for the record book chooses from these. */
export function GovernmentCausesScreen() {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const [name, setName] = useState('');
  const list = useGovernmentCausesPaginated(name, !isSIEXLocation);
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('causes.title')} />
      <View style={[COLUMN, styles.search]}>
        <InputOutlined
          dense
          placeholder={t('labels.search')}
          accessibilityLabel={t('labels.search')}
          value={name}
          onChangeText={setName}
          autoCorrect={false}
          containerStyle={styles.input}
        />
      </View>
      <Divider />
      <PagedList
        list={list}
        loadingText={t('causes.loadingText')}
        empty={t('spain.causes.searchEmptyState')}
        ItemSeparatorComponent={Divider}
        renderRow={(cause) => (
          <View style={styles.row}>
            <AppText style={styles.name}>{cause.name}</AppText>
          </View>
        )}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  search: { padding: 16 },
  input: { marginBottom: 0 },
  row: { justifyContent: 'center', minHeight: 56, paddingVertical: 8, paddingHorizontal: 16 },
  name: { fontSize: 16, lineHeight: 22 },
});
