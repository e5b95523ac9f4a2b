import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../AppText';
import { TextFilter } from './TextFilter';
import { TextFilterExpanded } from './TextFilterExpanded';

const LONG_TEXT = 'Pflanzenschutzmittel suchen nach Zulassungsnummer';

function Reported({ of: Field, ...rest }: any) {
  const [queries, setQueries] = useState<string[]>([]);
  const [report] = useState(() => (query: string) => setQueries((held) => [...held, query]));
  return (
    <View style={{ padding: 12, gap: 8 }}>
      <Field onChange={report} onAnimatingEnd={() => report('(at rest)')} {...rest} />
      <AppText testID="reports">{JSON.stringify(queries)}</AppText>
    </View>
  );
}

export default {
  closed: () => <Reported of={TextFilter} />,
  'full width': () => <Reported of={TextFilter} fullWidth placeholder={LONG_TEXT} debounce={0} />,
  expanded: () => <Reported of={TextFilterExpanded} />,
  'in a row': () => (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <View style={{ flex: 1 }}>
        <Reported of={TextFilterExpanded} flex placeholder={LONG_TEXT} />
      </View>
      <AppText>Button</AppText>
    </View>
  ),
};
