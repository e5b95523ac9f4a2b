import type { Boundary } from '@/farm/irrigation/zoneInput';
import { IrrigationZonePolygons } from '@/farm/irrigation/IrrigationZonePolygons';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { FieldCircle, FieldPolygon } from '@/map';

type ValveSurroundingsProps = Pick<Boundary, 'geometryInput'> & { irrigationZone?: IrrigationZone };

/** On the map of a valve: the zone that it waters, or the outline of the one that is being made */
export const ValveSurroundings = ({ irrigationZone, geometryInput }: ValveSurroundingsProps) => (
  <>
    {irrigationZone && <IrrigationZonePolygons zones={[irrigationZone]} hideValve />}
    {geometryInput?.polygon && <FieldPolygon coordinates={geometryInput.polygon} />}
    {geometryInput?.circle && <FieldCircle {...geometryInput.circle} />}
  </>
);
