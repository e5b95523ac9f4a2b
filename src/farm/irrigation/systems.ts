import { IrrigationSystemEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { PivotIcon, ReelIcon, SpotWateringIcon, SprinklerIcon, WateringIcon, type Icon } from '@/ui/icons';
import { PolygonTypeEnum } from '../fieldDrawing/modes';

const { Fields, Shape, Circle } = PolygonTypeEnum;

/** What waters a zone, and how one begins to draw what it reaches */
export const IRRIGATION_SYSTEMS: Record<IrrigationSystemEnum, { Icon: Icon; shape: PolygonTypeEnum }> = {
  [IrrigationSystemEnum.Drip]: { Icon: SpotWateringIcon, shape: Fields },
  [IrrigationSystemEnum.Boom]: { Icon: WateringIcon, shape: Shape },
  [IrrigationSystemEnum.Pivot]: { Icon: PivotIcon, shape: Circle },
  [IrrigationSystemEnum.Sprinkler]: { Icon: SprinklerIcon, shape: Shape },
  [IrrigationSystemEnum.Reel]: { Icon: ReelIcon, shape: Shape },
};

export const SYSTEM_TYPES = Object.values(IrrigationSystemEnum);

/** "PIVOT" */
export const writeSystem = (type: IrrigationSystemEnum, t: Translate): string =>
  t(`irrigation.system.type.${type}`).toUpperCase();
