import type { IrrigationSystemEnum } from '@/core/schema/enums';
import { useIrrigationZonesData } from '@/farm/irrigation/data';
import { useIntl } from '@/i18n';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { SystemGrid } from './SystemGrid';
import { useDrawZone } from './useDrawZone';

/** What waters a new zone, or one that there is */
export function IrrigationSystemSelectorScreen({ navigation, route }: ScreenProps<'SelectIrrigationSystem'>) {
  const { t } = useIntl();
  const { type: selected, onDone, onFirstZoneCreated } = route.params ?? {};
  const isFirst = useIrrigationZonesData().zones?.length === 0;
  const drawZone = useDrawZone({ onFirstZoneCreated });
  const pick = (type: IrrigationSystemEnum) => {
    if (!onDone) return drawZone(type, { title: t('irrigation.zoneBoundary'), subTitle: '' });
    if (!navigation.isFocused()) return; // a second press, while the screen slides away
    onDone(type);
    navigation.goBack();
  };
  const title = isFirst ? 'createFirstTitle' : onDone ? 'editTitle' : 'systemTitle';
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t(`irrigation.system.${title}`)} />
      <SystemGrid selected={selected} onPress={pick} />
    </SafeScreenContainer>
  );
}
