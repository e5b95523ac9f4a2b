import { useEffect, useRef, useState } from 'react';
import type { Coords } from '@/lib/geometry';
import type { MarkerProps, ViewPosition } from './types';

/** In layout points: more than a thumb rolls while it holds something still. */
const GRIP = 6;
/** In layout points: where a finger has left its place, and moves the map. */
export const TOUCH_TOLERANCE = 8;
/** A device that was busy gets so long to tell where the finger has gone meanwhile. */
const CATCH_UP_MS = 50;
/** How much larger a marker is that somebody has in his hand */
export const LIFT = 1.5;

/** What takes a marker along, and gets the places of a finger on the screen */
export type Hand = {
  take: (at: ViewPosition) => void;
  carry: (to: ViewPosition) => void;
  /** Tells whether the marker has moved. */
  leave: () => boolean;
};

/** Where a marker that can be dragged takes fingers */
export type Handle = { hand: Hand; left: number; top: number; width: number; height: number };

const getWay = (from: ViewPosition, to: ViewPosition): ViewPosition => ({ x: to.x - from.x, y: to.y - from.y });
const getLength = ({ x, y }: ViewPosition) => Math.hypot(x, y);

type HandledMarker = Pick<MarkerProps, 'coordinate' | 'onDragStart' | 'onDrag' | 'onDragEnd'>;

/**
 * A marker that can be in somebody's hand, and where it is then. It tells of a drag once it moves: whoever takes it and
 * lets go has changed nothing. `move` tells which place on the ground lies at the end of a way on the screen.
 */
export function useHand(marker: HandledMarker, move: (from: Coords, way: ViewPosition) => Coords) {
  const latest = useRef({ marker, move });
  useEffect(() => {
    latest.current = { marker, move };
  });
  const [place, setPlace] = useState<Coords>();
  const [hand] = useState(() => {
    let from: Coords | undefined;
    let start: ViewPosition;
    let last: Coords | undefined;
    const put = (place?: Coords) => {
      from = place;
      last = undefined;
      setPlace(place);
    };
    return {
      take(at: ViewPosition) {
        start = at;
        put(latest.current.marker.coordinate);
      },
      carry(to: ViewPosition) {
        if (!from) return;
        const { marker: held, move: findPlace } = latest.current;
        const way = getWay(start, to);
        if (!last && getLength(way) < GRIP) return;
        if (!last) held.onDragStart?.({ coordinate: from });
        last = findPlace(from, way);
        setPlace(last);
        held.onDrag?.({ coordinate: last });
      },
      leave() {
        const coordinate = last;
        if (from) put();
        if (coordinate) latest.current.marker.onDragEnd?.({ coordinate });
        return Boolean(coordinate);
      },
      /** The marker is gone. */
      forget: () => put(),
    };
  });
  useEffect(() => hand.forget, [hand]);
  return { hand, isHeld: Boolean(place), place: place ?? marker.coordinate };
}

/** Of markers that lie on each other, the one whose middle is nearest */
export function findHand(finger: ViewPosition, handles: Iterable<Handle>): Hand | undefined {
  let nearest: Hand | undefined;
  let least = Infinity;
  for (const { hand, left, top, width, height } of handles) {
    const way = getWay({ x: left + width / 2, y: top + height / 2 }, finger);
    const isInside = Math.abs(way.x) <= width / 2 && Math.abs(way.y) <= height / 2;
    if (isInside && getLength(way) < least) [nearest, least] = [hand, getLength(way)];
  }
  return nearest;
}

/**
 * Tells a finger that holds a marker from one that moves the map, and a mouse from both: that one takes a marker along at
 * once. `rest` keeps the map still meanwhile.
 */
export function makeHolding(holdMs: number, rest: (isResting: boolean) => void) {
  let hand: Hand | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isHeld = false;
  let isMouse = false;
  let start: ViewPosition;
  let last: ViewPosition;
  const take = (at: ViewPosition) => {
    isHeld = true;
    rest(true);
    hand!.take(at);
  };
  const forget = () => {
    clearTimeout(timer);
    hand = undefined;
    isHeld = false;
  };
  /** Tells whether a marker has moved. */
  const end = () => {
    const held = isHeld && hand;
    forget();
    if (!held) return false;
    rest(false);
    return held.leave();
  };
  return {
    begin(at: ViewPosition, next: Hand | undefined, byMouse = false) {
      end();
      hand = next;
      isMouse = byMouse;
      start = last = at;
      if (!hand || isMouse) return;
      timer = setTimeout(() => {
        timer = setTimeout(() => take(last), CATCH_UP_MS);
      }, holdMs - CATCH_UP_MS);
    },
    move(to: ViewPosition) {
      if (!hand) return;
      if (!isHeld && getLength(getWay(start, to)) >= TOUCH_TOLERANCE) {
        if (isMouse) take(start);
        else forget();
      }
      last = to;
      if (isHeld) hand?.carry(to);
    },
    end,
    /** The map is gone. */
    forget,
    /** Whether a finger is on a marker that it may still take, or has taken */
    isOnMarker: () => hand !== undefined,
  };
}
