import { createContext, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';
import { useInsets } from './usePageInsets';

interface FocusedFieldContextValue {
  /** Sets the focused field, including its label and helper text. Null when it loses the focus. */
  setFocusedField: (field: View | null) => void;
  /** Height of the visible part of the page. */
  visibleHeight?: number;
}

/** Connects form fields with the scrolling page around them. */
export const FocusedFieldContext = createContext<FocusedFieldContextValue>({ setFocusedField: () => undefined });

/** Keeps the focused field visible, also when the keyboard opens or the field grows. */
export function useScrollToFocusedField() {
  const scroller = useRef<ScrollView>(null);
  const field = useRef<View>(null);
  /** Distance that the page had to scroll to the field, and height of the page, at the last check. */
  const seen = useRef({ distance: 0, pageHeight: 0 });
  const [height, setHeight] = useState<number>();
  const { bottom: hiddenBottom } = useInsets();

  const look = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (!page || !field.current) return { distance: 0, pageHeight: 0 };
    const visible = page.getBoundingClientRect();
    const { top, bottom } = field.current.getBoundingClientRect();
    const above = top - visible.top;
    const below = bottom - (visible.bottom - hiddenBottom);
    // A field that is higher than the page stays where the user has scrolled it.
    const distance = below > 0 ? Math.min(below, Math.max(above, 0)) : Math.max(below, Math.min(above, 0));
    return { distance: Math.round(distance), pageHeight: visible.height };
  };

  /** Scrolls to the focused field. Returns whether there is one. */
  const scrollToField = () => {
    seen.current = look();
    const { distance } = seen.current;
    const y = (scroller.current?.getNativeScrollRef()?.scrollTop ?? 0) + distance;
    if (distance !== 0) scroller.current?.scrollTo({ y });
    return field.current !== null;
  };
  /** When the user scrolls away from the field, the page stops following it until they type in it again. */
  const handleFieldScroll = () => {
    const latest = look();
    // The keyboard has opened or closed, and the page is about to scroll to the field.
    if (latest.pageHeight !== seen.current.pageHeight) return;
    if (Math.abs(latest.distance) > Math.abs(seen.current.distance)) field.current = null;
    seen.current = latest;
  };

  const setFocusedField = (next: View | null) => {
    field.current = next;
    scrollToField();
  };
  const measurePage = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  const visibleHeight = height && height - hiddenBottom;
  return {
    scroller,
    measurePage,
    handleFieldScroll,
    scrollToField,
    focusedFieldContext: { setFocusedField, visibleHeight },
  };
}
