import { FieldTypeEnum } from '@/core/schema/enums';
import { EcoZoneIcon, FieldTypeIcon, GreenHouseIcon, SameRowsIcon, type Icon } from '@/ui/icons';
import { COLOR_BLACK_40, COLOR_MAIN } from '@/ui/theme';

const { Rows, Field, GreenHouse, EcoZone } = FieldTypeEnum;

/** The types of fields in the order in which they are offered */
export const FIELDS_SCHEMA: readonly FieldTypeEnum[] = [Rows, Field, GreenHouse, EcoZone];

const icons: Record<FieldTypeEnum, { Icon: Icon; color?: string }> = {
  [Rows]: { Icon: SameRowsIcon, color: COLOR_MAIN },
  [Field]: { Icon: FieldTypeIcon, color: COLOR_MAIN },
  [GreenHouse]: { Icon: GreenHouseIcon, color: COLOR_MAIN },
  [EcoZone]: { Icon: EcoZoneIcon }, // in a green of its own
};

export function FieldTypeMark({ fieldType, disabled }: { fieldType: FieldTypeEnum; disabled?: boolean }) {
  const { Icon, color } = icons[fieldType];
  return <Icon color={disabled ? COLOR_BLACK_40 : color} />;
}
