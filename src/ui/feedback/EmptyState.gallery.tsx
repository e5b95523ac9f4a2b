import { ScrollView } from 'react-native';
import { EmptyStateScreen } from './EmptyStateScreen';

const picture = (colour: string) => ({
  image: {
    uri: `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${colour}"/><circle cx="50" cy="50" r="30" fill="white"/></svg>`)}`,
  },
});

export default {
  pictures: () => (
    <ScrollView contentContainerStyle={{ flexGrow: 1, paddingVertical: 24 }}>
      <EmptyStateScreen
        title="Notes"
        description="Write down what you see in your fields, with photos and the place where you took them."
        buttonText="Create a note"
        images={[picture('seagreen'), picture('peru'), picture('steelblue')]}
      />
    </ScrollView>
  ),
  plain: () => (
    <EmptyStateScreen title="Harvest" description="Register your first harvest." buttonText="Register harvest" />
  ),
};
