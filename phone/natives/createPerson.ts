import type { Device, PermissionName } from '../Device';
import type { Notice, Outside } from '../Outside';

interface Question {
  kind: Notice;
  text: string;
  /** What the buttons say, with what each answers. */
  buttons: Map<string, unknown>;
  /** Without a value it was closed. */
  answer: (value?: unknown) => void;
}

/** What the system asks and tells the person while they use the app; meanwhile it may pause the app. */
export function createPerson(isIos: boolean, device: Device, { emit, report }: Outside) {
  /** What lies over the app and waits: questions of the system, browser windows. */
  const open: Question[] = [];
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

    tell: (kind: Notice, text: string) => report(kind, text),

    ask(kind: Notice, text: string, buttons: Iterable<[string, unknown]>, answer: (value: unknown) => void) {
      report(kind, text);
      open.push({ kind, text, buttons: new Map(buttons), answer });
    },

    answer(button?: string) {
      const question = open.pop();
      if (button !== undefined && !question?.buttons.has(button))
        throw new Error(`Nothing over the app says "${button}".`);
      question?.answer(question.buttons.get(button ?? ''));
    },

    /** The system itself takes away what is open. Whether the app hears of it depends on the kind. */
    takeAway(isTaken: (kind: Notice) => boolean): Question[] {
      const taken = open.filter(({ kind }) => isTaken(kind));
      for (const question of taken) open.splice(open.indexOf(question), 1);
      return taken;
    },

    getPermission(name: PermissionName) {
      const granted = device.permissions?.[name] ?? false;
      return { granted, status: granted ? 'granted' : 'denied', canAskAgain: true, expires: 'never' };
    },

    /** Android pauses the app for the question, even when it was answered before. */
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

export type Person = ReturnType<typeof createPerson>;
