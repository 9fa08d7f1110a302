import { type RefObject, useLayoutEffect } from 'react';
import { AccessibilityInfo, Dimensions, type View } from 'react-native';
import type {
  BeginAtTitle,
  FocusRingInFront,
  ForgetFocus,
  MoveKeyboardTo,
  RememberFocus,
  UseFocusHandover,
} from './types';

/** Does nothing: phones restore the focus themselves. */
export const rememberFocus: RememberFocus = () => () => undefined;

export const forgetFocus: ForgetFocus = () => undefined;

export const beginAtTitle: BeginAtTitle = () => undefined;

/** Does nothing: the on-screen keyboard stays open. */
export const moveKeyboardTo: MoveKeyboardTo = () => undefined;

/** Empty: the system draws its own focus ring. */
export const focusRingInFront: FocusRingInFront = {};

type Control = RefObject<View | null>;

/** Waits until a native dialog has closed, because it has its own focus. */
const DELAY = 500;

/** The part of the DOM-like API of native views that is used here. */
interface Element {
  readonly tagName: string;
  readonly parentElement: Element | null;
}

const controls = new Set<Control>();
let latest: { control: Control; top: number; screen: Element | null } | undefined;

export const useFocusHandover: UseFocusHandover = (control) => {
  useLayoutEffect(() => {
    controls.add(control);
    return () => {
      controls.delete(control);
      if (latest?.control === control && isOnScreen(control)) setTimeout(moveToNearest, DELAY, latest);
    };
  }, [control]);

  return () => {
    latest = { control, top: getTop(control), screen: getScreen(control) };
  };
};

/** Moves the screen reader's focus to the nearest control on the same screen, since covered screens stay mounted. */
function moveToNearest({ top, screen }: NonNullable<typeof latest>) {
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
  let view: Element | null = current;
  while (view && !/^RN:RNS(Modal)?Screen$/.test(view.tagName)) view = view.parentElement;
  return view;
}
