import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { printing } from '@/platform/printing';
import { shareFile } from '@/platform/shareSheet';
import { OutlinedButton } from '@/ui/controls/buttons';
import { PrintIcon, ShareIcon } from '@/ui/icons';
import { COLUMN } from '@/ui/layout';
import { COLOR_TEXT_DARK, COLOR_WHITE } from '@/ui/theme';
import { generateHtml, HARVEST_ITEM_HEIGHT, HARVEST_ITEM_WIDTH } from './document';
import type { LabelHandle } from './HarvestQRCodeItem';
import { getLabelRows, getPdfName, type LabelledHarvest } from './info';

type PrintAndShareActionsProps = LabelHandle & { harvest: LabelledHarvest; isSmallRadius?: boolean };

/** Prints the label of a harvest, or hands it on as a PDF. */
export function PrintAndShareActions({ harvest, generateBase64, isSmallRadius = false }: PrintAndShareActionsProps) {
  const { t } = useIntl();
  const { name: farmName } = useLocation();
  const [busy, setBusy] = useState<'print' | 'share'>();

  const makePage = async () => {
    const pictures = await generateBase64();
    if (!pictures) throw new Error('The label is not drawn yet');
    const rows = getLabelRows(harvest, farmName, t);
    const html = generateHtml({ rows, qrBase64: pictures.qrCode, logoBase64: pictures.tilloraIcon });
    return { html, width: HARVEST_ITEM_WIDTH, height: HARVEST_ITEM_HEIGHT };
  };
  const actions = {
    async print() {
      await printing.print(await makePage()).catch(noop); // the system has told what went wrong
    },
    async share() {
      const base64 = await printing.makePdf(await makePage());
      await shareFile({ name: getPdfName(harvest), type: 'application/pdf', base64 });
    },
  };
  const run = async (action: keyof typeof actions) => {
    setBusy(action);
    await actions[action]().catch(() =>
      showAlert(t('errors.somethingWrong.title'), t('errors.somethingWrong.message')),
    );
    setBusy(undefined);
  };
  const renderButton = (action: keyof typeof actions, icon: ReactNode) => (
    <OutlinedButton
      prepend={icon}
      busy={busy === action}
      disabled={busy !== undefined && busy !== action}
      onPress={() => void run(action)}
      style={[styles.button, isSmallRadius && styles.smallRadius]}
      textStyle={styles.label}
    >
      {t(`labels.${action}`)}
    </OutlinedButton>
  );
  return (
    <View style={[COLUMN, styles.row]}>
      {renderButton('print', <PrintIcon color={COLOR_TEXT_DARK} />)}
      {renderButton('share', <ShareIcon color={COLOR_TEXT_DARK} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  button: {
    flex: 1,
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginRight: 0,
    borderRadius: 22,
    backgroundColor: COLOR_WHITE,
  },
  smallRadius: { borderRadius: 8 },
  label: { fontSize: 16, color: COLOR_TEXT_DARK },
});
