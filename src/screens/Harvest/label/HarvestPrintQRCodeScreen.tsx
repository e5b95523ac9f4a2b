import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_LIGHT_GRAY } from '@/ui/theme';
import { HarvestQRCodeItem, type LabelHandle } from './HarvestQRCodeItem';
import { PrintAndShareActions } from './PrintAndShareActions';

/** The label of a harvest that was just registered */
export function HarvestPrintQRCodeScreen({ route }: ScreenProps<'HarvestPrintQRCode'>) {
  const { t } = useIntl();
  const { harvest, onBack } = route.params;
  const label = useRef<LabelHandle>(null);
  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <AppHeader title={t('labels.print')} backHandler={onBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <HarvestQRCodeItem ref={label} harvest={harvest} />
      </ScrollView>
      <PrintAndShareActions harvest={harvest} generateBase64={async () => label.current?.generateBase64()} />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_LIGHT_GRAY },
  content: { alignItems: 'center', padding: 16 },
});
