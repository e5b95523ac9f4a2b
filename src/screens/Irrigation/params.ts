import type { IrrigationSystemEnum } from '@/core/schema/enums';
import type { RecordKey } from '@/core/graphql/recordKeys';
import type { IrrigationZone, Valve } from '@/farm/irrigation/data';
import type { Boundary } from '@/farm/irrigation/zoneInput';
import type { Point } from '@/lib/geometry';

// ---------------------------------------------------------------- zones

/** Called with a new zone, in place of the way back to the list */
type OnFirstZoneCreated = { onFirstZoneCreated?: (zone: IrrigationZone) => void };

/** Goes with a new record through its steps: sent again after a lost answer, it is the same one, whoever went back. */
type NewRecord = { recordKey?: RecordKey };

/** A new zone, as far as its steps have come */
export type NewZone = Boundary &
  OnFirstZoneCreated &
  NewRecord & { type?: IrrigationSystemEnum; irrigationZoneName?: string };

export type IrrigationZoneParams = OnFirstZoneCreated | undefined;

export type SelectIrrigationSystemParams =
  (OnFirstZoneCreated & { type?: IrrigationSystemEnum; onDone?: (type: IrrigationSystemEnum) => void }) | undefined;

export type IrrigationNameParams = NewZone & { name?: string; onDone?: (name: string) => Promise<boolean> };

/** For a new zone, or with `onDone` for one that there is: who opens it also leaves it. */
export type ValvesListParams = NewZone & {
  irrigationZone?: IrrigationZone;
  valveId?: string;
  onDone?: (valve: Valve) => void;
};

export type IrrigationSummaryParams = { irrigationZone: IrrigationZone };

// ---------------------------------------------------------------- valves

/** What a valve stands in: a zone, or what is known of a new one */
type ValveSurroundings = Boundary & { irrigationZone?: IrrigationZone };

/** A valve, as far as its two steps have come: its place on the map, then its name and what runs through it */
export type ValveParams = ValveSurroundings &
  NewRecord & {
    valvePosition?: Point;
    name?: string;
    flowRate?: string;
    /** The one that is changed */
    currentValve?: Valve;
    /** Is given a new one, and leaves the steps. */
    onDone?: (valve: Valve) => void;
  };
