import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Svg } from 'react-native-svg';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { API_HARVEST_OVERVIEW } from '@/platform/settings';
import { AppText } from '@/ui/AppText';
import { TilloraLogoTextIcon } from '@/ui/icons';
import { COLOR_NEUTRAL_80, COLOR_TEXT_DARK, COLOR_WHITE, elevation } from '@/ui/theme';
import { HARVEST_ITEM_HEIGHT, HARVEST_ITEM_WIDTH, QR_CODE_PADDING } from './document';
import { getLabelRows, type LabelledHarvest } from './info';
import { encodeHarvestParams } from './link';
import { QrCode } from './QrCode';

/** PNG in Base64 */
type LabelPictures = { qrCode: string; tilloraIcon: string };
export type LabelHandle = { generateBase64: () => Promise<LabelPictures | undefined> };

type Drawing = ComponentRef<typeof Svg>;

/** As much larger than on screen as paper is sharper */
const SHARPNESS = 4;

const takePicture = (drawing: Drawing, width: number, height: number) =>
  new Promise<string>((resolve) =>
    drawing.toDataURL(resolve, { width: width * SHARPNESS, height: height * SHARPNESS }),
  );

const QR_CODE_SIZE = HARVEST_ITEM_WIDTH - 2 * QR_CODE_PADDING;
const LOGO_SIZE = [90, 24] as const;

const useHarvestOverviewUrl = (harvestId: string): string =>
  `${API_HARVEST_OVERVIEW}/${encodeHarvestParams({ locationId: useLocation().id, harvestId })}`;

type HarvestQRCodeItemProps = { ref?: Ref<LabelHandle>; harvest: LabelledHarvest; style?: StyleProp<ViewStyle> };

/** The label of a harvest as it will be printed */
export function HarvestQRCodeItem({ ref, harvest, style }: HarvestQRCodeItemProps) {
  const { t } = useIntl();
  const rows = getLabelRows(harvest, useLocation().name, t);
  const code = useRef<Drawing>(null);
  const logo = useRef<Drawing>(null);
  useImperativeHandle(ref, () => ({
    async generateBase64() {
      if (!code.current) return undefined;
      const qrCode = await takePicture(code.current, QR_CODE_SIZE, QR_CODE_SIZE);
      return logo.current ? { qrCode, tilloraIcon: await takePicture(logo.current, ...LOGO_SIZE) } : undefined;
    },
  }));
  return (
    <View style={[styles.label, style]}>
      <QrCode ref={code} text={useHarvestOverviewUrl(harvest.id)} size={QR_CODE_SIZE} />
      <View style={styles.rows}>
        {rows.map(({ key, value, isBold }, index) => (
          <View key={key} style={[styles.row, index < rows.length - 1 && styles.divided]}>
            <AppText style={styles.key}>{key}</AppText>
            <AppText weight={isBold ? 'bold' : 'regular'} style={styles.value}>
              {value}
            </AppText>
          </View>
        ))}
      </View>
      <TilloraLogoTextIcon ref={logo} style={styles.logo} />
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    alignItems: 'center',
    width: HARVEST_ITEM_WIDTH,
    minHeight: HARVEST_ITEM_HEIGHT,
    padding: 16,
    paddingTop: QR_CODE_PADDING,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
  rows: { flexGrow: 1, width: '100%', marginTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10 },
  divided: { borderBottomWidth: 1, borderBottomColor: COLOR_NEUTRAL_80 },
  key: { fontSize: 12, lineHeight: 16, color: COLOR_TEXT_DARK },
  value: { flexShrink: 1, marginLeft: 8, fontSize: 16, lineHeight: 20, textAlign: 'right', color: COLOR_TEXT_DARK },
  logo: { alignSelf: 'flex-end', marginTop: 'auto' },
});
