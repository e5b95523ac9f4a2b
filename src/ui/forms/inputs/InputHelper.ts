import { createRef, type RefObject } from 'react';
import type { FlatList, ScrollView, TextInput, View } from 'react-native';
import { noop } from '@/lib/values';
import { getScrolledContent } from '../scrolledContent';

/** The time a keyboard takes to open. */
const SCROLL_DELAY = 750;

type ScrollContainer = RefObject<ScrollView | FlatList | null>;

/**
 * Ties the inputs of a form together by their names: the return key leads from one to the next, and the one that gets
 * the focus moves to the top of the form, clear of the keyboard.
 */
export class InputHelper {
  private wrapperRefMap: Record<string, RefObject<View | null>> = {};
  private inputRefMap: Record<string, RefObject<TextInput | null>> = {};
  private scrollViewRef: ScrollContainer = createRef<ScrollView>();
  private scrolledContent: View | null = null;

  constructor(private names: readonly string[]) {
    for (const name of names) {
      this.wrapperRefMap[name] = createRef();
      this.inputRefMap[name] = createRef();
    }
  }

  /** Called once the container is on screen: before that there is nothing to measure in. */
  setScrollViewRef(scrollViewRef: ScrollContainer) {
    this.scrollViewRef = scrollViewRef;
    this.scrolledContent = getScrolledContent(scrollViewRef.current);
  }

  getWrapperProps(name: string) {
    return this.names.includes(name) ? { ref: this.wrapperRefMap[name] } : {};
  }

  getInputProps(name: string, chainNext = true, scrollTarget = name) {
    const index = this.names.indexOf(name);
    if (index < 0) return {};
    const next = chainNext && this.names[index + 1];
    return {
      ref: this.inputRefMap[name],
      onFocus: () => this.scrollTo(scrollTarget || name),
      ...(next && {
        returnKeyType: 'next' as const,
        blurOnSubmit: false,
        onSubmitEditing: () => this.getInputRef(next)?.focus(),
      }),
    };
  }

  getInputRef(name: string) {
    return this.inputRefMap[name]?.current;
  }

  private scrollTo(name: string) {
    const wrapper = this.wrapperRefMap[name]?.current;
    if (!wrapper || !this.scrollViewRef.current || !this.scrolledContent) return;
    const scroll = (_left: number, top: number) =>
      setTimeout(() => {
        const container = this.scrollViewRef.current;
        if (!container) return;
        if ('scrollTo' in container) container.scrollTo({ y: top, animated: true });
        else container.scrollToOffset({ offset: top, animated: true });
      }, SCROLL_DELAY);
    wrapper.measureLayout(this.scrolledContent, scroll, noop);
  }
}
