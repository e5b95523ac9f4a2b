import { StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSiexMembers } from '@/farm/registries/data';
import { ImportReaMembersItem } from '@/farm/registries/ImportReaMembersItem';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { useAppNavigation } from '@/ui/navigation';

/** Those whom the Spanish register names with the farm, and who can be invited from there */
export function ReaMembers() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { data, error, refetch } = useSiexMembers();
  useKeepFresh(refetch);
  if (!data) return <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={styles.loader} />;
  const people = [...data.getSiexMembers].sort((a, b) => (a.personalId < b.personalId ? -1 : 1));
  return (
    people.length > 0 && (
      <>
        <SectionTitle title="spain.members.title" style={styles.title} />
        {people.map((person) => (
          <ImportReaMembersItem
            key={person.personalId}
            {...person}
            size={40}
            onPress={() => navigation.navigate('SelectReaRoleMember', { person })}
          />
        ))}
      </>
    )
  );
}

const styles = StyleSheet.create({
  loader: { padding: 24 },
  title: { marginTop: 24, marginBottom: 8, marginHorizontal: 16 },
});
