import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { AccessibilityInfo, type ScrollView, type View } from 'react-native';
import { getScrolledContent } from '../scrolledContent';
import { focusFirst } from './focusFirst';
import type { useMarkedInputs } from './markedInputs';

const ROOM_ABOVE = 24;

type Marks = ReturnType<typeof useMarkedInputs>['marks'];

const getTop = (view: View | null, content: View) =>
  new Promise<number>((resolve) => {
    if (view)
      view.measureLayout(
        content,
        (_left, top) => resolve(top),
        () => resolve(Infinity),
      );
    else resolve(Infinity);
  });

async function goToFirst(form: ScrollView | null, marks: Marks) {
  const content = getScrolledContent(form);
  if (!form || !content) return;
  const tops = await Promise.all(marks.map(({ place }) => getTop(place.current, content)));
  const first = Math.min(...tops);
  if (Number.isFinite(first)) form.scrollTo({ y: Math.max(0, first - ROOM_ABOVE), animated: true });
}

/**
 * For the frame of a form whose button is grey: `sayWhy` shows and reads out the reason, and leads to the first input that
 * waits for something. `scrollView` is that of the form, and is handed on to `scrollRef`.
 */
export function useWayToMarked(
  reason: string | undefined,
  marks: Marks,
  scrollRef: Ref<ScrollView> | undefined,
  hasScroll: boolean,
) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(scrollRef, () => scrollView.current!, [hasScroll]);
  const [timesAsked, setTimesAsked] = useState(0);
  const sayWhy = () => {
    setTimesAsked((times) => times + 1);
    if (reason) AccessibilityInfo.announceForAccessibility(reason); // browsers read out what is new by themselves
    focusFirst(marks.map(({ place }) => place.current));
    void goToFirst(scrollView.current, marks);
  };
  return { scrollView, sayWhy, timesAsked };
}
