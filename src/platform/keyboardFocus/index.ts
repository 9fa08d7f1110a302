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

/** Phones see to that by themselves. */
export const rememberFocus: RememberFocus = () => () => undefined;

export const forgetFocus: ForgetFocus = () => undefined;

export const beginAtTitle: BeginAtTitle = () => undefined;

/** A keyboard on the screen stays open meanwhile. */
export const moveKeyboardTo: MoveKeyboardTo = () => undefined;

/** The system draws its own. */
export const focusRingInFront: FocusRingInFront = {};

type Control = RefObject<View | null>;

/** Until a system's question has gone, which has a focus of its own. */
const DELAY = 500;

/** The part of a view's ancestors that counts here. */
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

/** Screens lie above each other: what is near may be on one that is covered. */
function moveToNearest({ top, screen }: NonNullable<typeof latest>) {
  const getDistance = (control: Control) => Math.abs(getTop(control) - top);
  const [nearest] = [...controls]
    .filter((control) => getScreen(control) === screen)
    .sort((one, other) => getDistance(one) - getDistance(other));
  if (nearest?.current) AccessibilityInfo.sendAccessibilityEvent(nearest.current, 'focus');
}

/** Long lists take away what is out of sight as well, when its reader has gone on long since. */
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
