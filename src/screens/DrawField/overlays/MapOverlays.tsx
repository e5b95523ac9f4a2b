import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIG_PAC_SELECT_FIELD, useDrawFieldStore, type DrawingMode } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { OverlayBlock } from '@/map';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { Spinner } from '@/ui/feedback/Spinner';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_38, COLOR_BLACK_87, COLOR_MAIN, COLOR_ORANGE, COLOR_WHITE } from '@/ui/theme';
import { FindMeButton } from './FindMeButton';
import { HelpText } from './HelpText';
import { NextStep } from './NextStep';
import { PointMapCenterSelector } from './PointMapCenterSelector';
import { PolygonTypeSwitcher } from './PolygonTypeSwitcher';

type MapOverlaysProps = {
  modes: readonly DrawingMode[];
  /** Parcels are on their way. */
  isLoading: boolean;
  /** Asks the registry again, after it has failed */
  onRetry?: () => void;
};

/** What lies over the map */
export function MapOverlays({ modes, isLoading, onRetry }: MapOverlaysProps) {
  const { t } = useIntl();
  const mode = useDrawFieldStore((map) => map.polygonType);
  return (
    <>
      <PointMapCenterSelector />
      {isLoading && (
        <CenterView style={styles.veil}>
          <Spinner color={COLOR_MAIN} />
        </CenterView>
      )}
      <View style={styles.notes}>
        <Block>
          <HelpText />
          <NextStep />
        </Block>
        {mode === SIG_PAC_SELECT_FIELD && <ParcelNotes />}
        {onRetry && (
          <OverlayBlock style={[styles.block, styles.failure]}>
            <AppText accessibilityRole="alert" style={styles.small}>
              {t('errors.api.message')}
            </AppText>
            <LightButton onPress={onRetry} textStyle={styles.retry}>
              {t('labels.retry')}
            </LightButton>
          </OverlayBlock>
        )}
      </View>
      <View style={styles.buttons}>
        <PolygonTypeSwitcher modes={modes} />
        <FindMeButton />
      </View>
    </>
  );
}

function ParcelNotes() {
  const { t } = useIntl();
  const parcelId = useDrawFieldStore((map) => map.pickedParcel?.sigPacFieldId);
  return (
    <>
      <Block>
        <AppText style={styles.small}>{t('labels.sourceSigPac')}</AppText>
      </Block>
      {parcelId && (
        <Block>
          <AppText style={styles.small}>{parcelId}</AppText>
        </Block>
      )}
    </>
  );
}

const Block = ({ children }: { children: ReactNode }) => <OverlayBlock style={styles.block}>{children}</OverlayBlock>;

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: COLOR_BLACK_38, pointerEvents: 'none' },
  // A phone on its side has no room for all of them in one column.
  buttons: {
    position: 'absolute',
    top: 8,
    right: 8,
    bottom: 8,
    flexWrap: 'wrap-reverse',
    gap: 8,
    pointerEvents: 'box-none',
  },
  // Clear of the mode buttons
  notes: {
    position: 'absolute',
    top: 8,
    left: 8,
    right: 80,
    gap: 4,
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  // Darker than over a still map: the names of the fields pass under it.
  block: { position: 'relative', borderRadius: 4, backgroundColor: COLOR_BLACK_87, pointerEvents: 'none' },
  failure: { flexDirection: 'row', paddingVertical: 0, paddingRight: 0, pointerEvents: 'auto' },
  retry: { color: COLOR_ORANGE },
  small: { fontSize: 14, color: COLOR_WHITE },
});
