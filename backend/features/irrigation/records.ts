import type { Outline } from '../../geometry';
import type { IrrigationZoneInput, ValveInput } from '../../schema/types';
import { kind, type Store, type Stored } from '../../store/store';

export interface ValveRecord extends ValveInput {
  farmId: string;
}

export const VALVES = kind<ValveRecord>('valve');

/** How much of a field lies in a zone: 1 is all of it. */
export interface Cover {
  fieldId: string;
  share: number;
}

export interface ZoneRecord extends Omit<IrrigationZoneInput, 'geometryInputs'> {
  farmId: string;
  /** Its separate areas. */
  geometries: Outline[];
  /** Follows the fields, too. */
  covers: Cover[];
}

export const ZONES = kind<ZoneRecord>('irrigationZone');

/** A zone together with its valve, as the app gets it. */
export interface ZoneState extends Omit<ZoneRecord, 'valveId'> {
  valve: Stored<ValveRecord> | null;
}

export const withValve = (store: Store, { valveId, ...zone }: Stored<ZoneRecord>): Stored<ZoneState> => ({
  ...zone,
  valve: store.get(VALVES, valveId) ?? null,
});

/** A zone as it was when a job was done there, or when it was deleted. Jobs share a copy until the zone changes. */
export interface ZoneCopyRecord extends ZoneState {
  zoneId: string;
}

export const ZONE_COPIES = kind<ZoneCopyRecord>('irrigationZoneCopy');
