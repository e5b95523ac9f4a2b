import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { HARVEST_ITEM_WIDTH } from './document';
import { HarvestQRCodeItem, type LabelHandle } from './HarvestQRCodeItem';
import type { LabelledHarvest } from './info';
import { PrintAndShareActions } from './PrintAndShareActions';

/** For the foot of a screen that shows the harvest itself: the label is drawn out of sight, to take its pictures. */
export function SummaryPrintAndShareActions({ harvest }: { harvest: LabelledHarvest }) {
  const label = useRef<LabelHandle>(null);
  return (
    <>
      <View aria-hidden pointerEvents="none" style={styles.hidden}>
        <HarvestQRCodeItem ref={label} harvest={harvest} />
      </View>
      <View style={styles.bar}>
        <PrintAndShareActions
          isSmallRadius
          harvest={harvest}
          generateBase64={async () => label.current?.generateBase64()}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, left: -HARVEST_ITEM_WIDTH, zIndex: -1, opacity: 0 },
  bar: { backgroundColor: COLOR_WHITE, ...elevation(6) },
});
