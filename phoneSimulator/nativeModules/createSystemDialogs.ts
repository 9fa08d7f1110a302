import type { AppRuntime, SystemEventName } from '../AppRuntime';
import type { Device, PermissionName } from '../Device';

interface SystemDialog {
  kind: SystemEventName;
  text: string;
  /** Labels of the buttons, with the value that each returns. */
  buttons: Map<string, unknown>;
  /** Called without a value if the dialog is dismissed. */
  answer: (value?: unknown) => void;
}

/** Mocks system dialogs, permission requests and changes of the app state. */
export function createSystemDialogs(isIos: boolean, device: Device, { emit, report }: AppRuntime) {
  /** Open system dialogs and browser windows, the topmost last. */
  const open: SystemDialog[] = [];
  const setAppState = (state: string) => emit('appStateDidChange', { app_state: state });
  let isAway = false;

  const dialogs = {
    open,
    isAway: () => isAway,
    leave() {
      isAway = true;
      if (isIos) setAppState('inactive');
      setAppState('background');
    },
    resume() {
      isAway = false;
      setAppState('active');
    },

    tell: (kind: SystemEventName, text: string) => report(kind, text),

    showDialog(
      kind: SystemEventName,
      text: string,
      buttons: Iterable<[string, unknown]>,
      answer: (value: unknown) => void,
    ) {
      report(kind, text);
      open.push({ kind, text, buttons: new Map(buttons), answer });
    },

    answer(button?: string) {
      const opened = open.pop();
      if (button !== undefined && !opened?.buttons.has(button))
        throw new Error(`The topmost dialog has no button "${button}".`);
      opened?.answer(opened.buttons.get(button ?? ''));
    },

    /** Removes dialogs that the system closes itself. Some kinds then call `answer`, others never do. */
    removeDialogs(isTaken: (kind: SystemEventName) => boolean): SystemDialog[] {
      const taken = open.filter(({ kind }) => isTaken(kind));
      for (const opened of taken) open.splice(open.indexOf(opened), 1);
      return taken;
    },

    getPermission(name: PermissionName) {
      const granted = device.permissions?.[name] ?? false;
      return { granted, status: granted ? 'granted' : 'denied', canAskAgain: true, expires: 'never' };
    },

    /** Android pauses the app for each permission request, even if it was granted before. */
    async requestPermission(name: PermissionName) {
      report('permission', name);
      if (!isIos) dialogs.leave();
      await new Promise((resolve) => setTimeout(resolve, 50));
      if (!isIos) dialogs.resume();
      return dialogs.getPermission(name);
    },
  };
  return dialogs;
}

export type SystemDialogs = ReturnType<typeof createSystemDialogs>;
