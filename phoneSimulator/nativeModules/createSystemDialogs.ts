import type { AppRuntime, SystemNotice } from '../AppRuntime';
import type { Device, PermissionName } from '../Device';

interface SystemDialog {
  kind: SystemNotice;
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

  const person = {
    open,
    isAway: () => isAway,
    leave() {
      isAway = true;
      if (isIos) setAppState('inactive');
      setAppState('background');
    },
    comeBack() {
      isAway = false;
      setAppState('active');
    },

    tell: (kind: SystemNotice, text: string) => report(kind, text),

    ask(kind: SystemNotice, text: string, buttons: Iterable<[string, unknown]>, answer: (value: unknown) => void) {
      report(kind, text);
      open.push({ kind, text, buttons: new Map(buttons), answer });
    },

    answer(button?: string) {
      const question = open.pop();
      if (button !== undefined && !question?.buttons.has(button))
        throw new Error(`The topmost dialog has no button "${button}".`);
      question?.answer(question.buttons.get(button ?? ''));
    },

    /** Removes dialogs that the system closes itself. Some kinds then call `answer`, others never do. */
    takeAway(isTaken: (kind: SystemNotice) => boolean): SystemDialog[] {
      const taken = open.filter(({ kind }) => isTaken(kind));
      for (const question of taken) open.splice(open.indexOf(question), 1);
      return taken;
    },

    getPermission(name: PermissionName) {
      const granted = device.permissions?.[name] ?? false;
      return { granted, status: granted ? 'granted' : 'denied', canAskAgain: true, expires: 'never' };
    },

    /** Android pauses the app for each permission request, even if it was granted before. */
    async askPermission(name: PermissionName) {
      report('permission', name);
      if (!isIos) person.leave();
      await new Promise((resolve) => setTimeout(resolve, 50));
      if (!isIos) person.comeBack();
      return person.getPermission(name);
    },
  };
  return person;
}

export type SystemDialogs = ReturnType<typeof createSystemDialogs>;
