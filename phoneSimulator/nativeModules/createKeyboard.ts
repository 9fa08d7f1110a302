import type { AppRuntime } from '../AppRuntime';
import type { Screen } from '../views/yogaLayout';

const ANIMATION_DURATION = 250;

/** Mocks the on-screen keyboard, with the events of each system. */
export function createKeyboard(isIos: boolean, { size, insets }: Screen, emit: AppRuntime['emit']) {
  // Lower in landscape orientation.
  const height = Math.min(isIos ? 336 : 280, size.height / 2);
  /** Android measures from the top of the navigation bar, which the keyboard covers too. */
  const top = size.height - height - (isIos ? 0 : insets.bottom);
  let isOpen = false;

  const tell = (name: 'Show' | 'Hide', from: number, to: number) => {
    const place = { screenX: 0, width: size.width, height };
    const event = {
      startCoordinates: { ...place, screenY: from },
      endCoordinates: { ...place, screenY: to },
      duration: isIos ? ANIMATION_DURATION : 0,
      easing: 'keyboard',
      isEventFromThisApp: true,
    };
    if (isIos) emit(`keyboardWill${name}`, event);
    emit(`keyboardDid${name}`, event);
  };

  return {
    getTop: () => (isOpen ? top : size.height),
    open() {
      if (!isOpen) tell('Show', size.height, top);
      isOpen = true;
    },
    close() {
      if (isOpen) tell('Hide', top, size.height);
      isOpen = false;
    },
  };
}

export type Keyboard = ReturnType<typeof createKeyboard>;
