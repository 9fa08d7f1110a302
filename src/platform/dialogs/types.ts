/** A day of the calendar. Months count from 0. */
export interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

export interface ClockTime {
  hour: number;
  minute: number;
}

export interface MenuItem {
  label: string;
  isDestructive?: boolean;
  isDisabled?: boolean;
}

/** The view that a menu opens at, as a ref holds it. */
export interface MenuAnchor {
  getBoundingClientRect(): Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;
  readonly tagName?: string;
  readonly parentElement?: MenuAnchor | null;
}

export interface Dialogs {
  /** One button, which only closes it. */
  showAlert(options: { title?: string; text?: string; buttonLabel?: string }): void;

  /** Two buttons, and no other way out. Gives whether the answer was "yes". */
  showConfirmation(question: {
    title: string;
    text?: string;
    buttonNoLabel: string;
    buttonYesLabel: string;
    /** "No" changes nothing: a browser's way back may say so, too. */
    canBeLeft?: boolean;
  }): Promise<boolean>;

  /** Gives the id of the chosen item, or nothing when the dialog was put away. */
  showList<Id extends string>(options: {
    title?: string;
    items: readonly { id: Id; label: string }[];
    negativeLabel?: string;
  }): Promise<Id | undefined>;

  /** Gives the position of the chosen item, or nothing when the menu was put away. */
  showMenu(options: { anchor: MenuAnchor; items: readonly MenuItem[] }): Promise<number | undefined>;

  /**
   * Blocks the app with a spinner until `work` has ended, and returns its result. Returns nothing if the user has left with
   * the back button, or a link has opened another page.
   */
  showProgress<Result>(work: Promise<Result>): Promise<Result | undefined>;

  showDateDialog(options: {
    date: CalendarDay;
    minimumDate?: CalendarDay;
    maximumDate?: CalendarDay;
  }): Promise<CalendarDay | undefined>;

  showTimeDialog(options: { time: ClockTime }): Promise<ClockTime | undefined>;
}
