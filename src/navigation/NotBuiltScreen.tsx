import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/buttons';

/** Stands in for a screen that this version doesn't have: says so, and leads back. */
export function NotBuiltScreen({ route }: { route: { name: string } }) {
  const navigation = useNavigation();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 }}>
      <AppText>{route.name}</AppText>
      {navigation.canGoBack() && <AppButton onPress={() => navigation.goBack()}>Back</AppButton>}
    </View>
  );
}
