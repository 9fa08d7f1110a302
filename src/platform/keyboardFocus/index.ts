import { type RefObject, useLayoutEffect } from 'react';
import { AccessibilityInfo, Dimensions, type View } from 'react-native';
import type {
  DiscardSavedFocus,
  FocusIfUsingKeyboard,
  FocusPageTitle,
  FocusRingOnTopProps,
  SaveKeyboardFocus,
  UseFocusNearestOnRemoval,
} from './types';

/** Does nothing: phones restore the focus themselves. */
export const saveKeyboardFocus: SaveKeyboardFocus = () => () => undefined;

export const discardSavedFocus: DiscardSavedFocus = () => undefined;

export const focusPageTitle: FocusPageTitle = () => undefined;

/** Does nothing: the on-screen keyboard stays open. */
export const focusIfUsingKeyboard: FocusIfUsingKeyboard = () => undefined;

/** Empty: the system draws its own focus ring. */
export const focusRingOnTopProps: FocusRingOnTopProps = {};

type Control = RefObject<View | null>;

/** Waits until a native dialog has closed, because it has its own focus. */
const SYSTEM_DIALOG_DELAY = 500;

/** The part of the DOM-like API of native views that is used here. */
interface NativeElement {
  readonly tagName: string;
  readonly parentElement: NativeElement | null;
}

const controls = new Set<Control>();
let lastUsedControl: { control: Control; top: number; screen: NativeElement | null } | undefined;

export const useFocusNearestOnRemoval: UseFocusNearestOnRemoval = (control) => {
  useLayoutEffect(() => {
    controls.add(control);
    return () => {
      controls.delete(control);
      if (lastUsedControl?.control === control && isOnScreen(control))
        setTimeout(focusNearestControl, SYSTEM_DIALOG_DELAY, lastUsedControl);
    };
  }, [control]);

  return () => {
    lastUsedControl = { control, top: getTop(control), screen: getScreen(control) };
  };
};

/** Moves the screen reader's focus to the nearest control on the same screen, since covered screens stay mounted. */
function focusNearestControl({ top, screen }: NonNullable<typeof lastUsedControl>) {
  const getDistance = (control: Control) => Math.abs(getTop(control) - top);
  const [nearest] = [...controls]
    .filter((control) => getScreen(control) === screen)
    .sort((one, other) => getDistance(one) - getDistance(other));
  if (nearest?.current) AccessibilityInfo.sendAccessibilityEvent(nearest.current, 'focus');
}

/** Whether a control is visible. Virtualized lists also unmount controls that were scrolled out of view. */
function isOnScreen(control: Control) {
  const top = getTop(control);
  return top >= 0 && top <= Dimensions.get('window').height;
}

const getTop = ({ current }: Control) => current?.getBoundingClientRect().top ?? 0;

function getScreen({ current }: Control) {
  let view: NativeElement | null = current;
  while (view && !/^RN:RNS(Modal)?Screen$/.test(view.tagName)) view = view.parentElement;
  return view;
}
