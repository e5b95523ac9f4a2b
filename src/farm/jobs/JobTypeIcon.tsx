import type { ComponentProps } from 'react';
import { StyleSheet, type View } from 'react-native';
import type { JobTypeEnum } from '@/core/schema/enums';
import {
  EditIcon,
  FertigateIcon,
  FertilizeIcon,
  HarvestJobIcon,
  RecordLocationIcon,
  SowPlantIcon,
  SpadeIcon,
  SprayIcon,
} from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { CREATE_BUTTON_TYPE, JOB_TYPES, type JobIconName } from './jobTypes';

const ICONS: Record<JobIconName, typeof EditIcon> = {
  EditIcon,
  FertigateIcon,
  FertilizeIcon,
  HarvestJobIcon,
  RecordLocationIcon,
  SowPlantIcon,
  SpadeIcon,
  SprayIcon,
};

const createLook = { icon: 'EditIcon', color: COLOR_MAIN, tint: undefined } as const;

/** Icons are drawn for a circle of this size. */
const FULL_SIZE = 40;

type JobTypeIconProps = ComponentProps<typeof View> & {
  type: JobTypeEnum | typeof CREATE_BUTTON_TYPE;
  size?: number;
};

export function JobTypeIcon({ type, size = FULL_SIZE, style, ...rest }: JobTypeIconProps) {
  const { icon, color, tint } = type === CREATE_BUTTON_TYPE ? createLook : JOB_TYPES[type];
  const Icon = ICONS[icon];
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CenterView {...rest} style={[circle, tint ? { backgroundColor: tint } : styles.outlined, style]}>
      <Icon color={color} style={{ transform: [{ scale: size / FULL_SIZE }] }} />
    </CenterView>
  );
}

const styles = StyleSheet.create({
  outlined: { borderWidth: 1, borderColor: COLOR_BLACK_12, backgroundColor: COLOR_WHITE },
});
