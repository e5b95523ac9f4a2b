import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { getScrolledContent } from '../scrolledContent';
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
 * For the frame of a form whose button is grey: `sayWhy` scrolls to the first input that waits for something. `scrollView`
 * is that of the form, and is handed on to `scrollRef`.
 */
export function useWayToMarked(marks: Marks, scrollRef: Ref<ScrollView> | undefined, hasScroll: boolean) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(scrollRef, () => scrollView.current!, [hasScroll]);
  const [isAsked, setAsked] = useState(false);
  const sayWhy = () => {
    setAsked(true);
    void goToFirst(scrollView.current, marks);
  };
  return { scrollView, sayWhy, isReasonShown: isAsked && marks.length > 0 };
}
