/** A calendar date without a time zone. Months start at 0, as in `Date`. */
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

/** The view that a menu opens next to, usually the current value of a ref. */
export interface MenuAnchor {
  getBoundingClientRect(): Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;
  readonly tagName?: string;
  readonly parentElement?: MenuAnchor | null;
}

export interface Dialogs {
  /** Shows an alert with one button, which closes it. */
  showAlert(options: { title?: string; text?: string; buttonLabel?: string }): void;

  /**
   * Asks a question with two buttons. The dialog can't be dismissed in another way. Resolves to whether the user chose
   * "yes".
   */
  showConfirmation(confirmation: {
    title: string;
    text?: string;
    buttonNoLabel: string;
    buttonYesLabel: string;
    /** Whether the browser's back button answers "no". Only set it if "no" changes nothing. */
    canBeLeft?: boolean;
  }): Promise<boolean>;

  /** Resolves to the id of the chosen item, or undefined if the dialog was dismissed. */
  showListDialog<Id extends string>(options: {
    title?: string;
    items: readonly { id: Id; label: string }[];
    negativeLabel?: string;
  }): Promise<Id | undefined>;

  /** Resolves to the index of the chosen item, or undefined if the menu was dismissed. */
  showMenu(options: { anchor: MenuAnchor; items: readonly MenuItem[] }): Promise<number | undefined>;

  /**
   * Blocks the app with a spinner until `work` has ended, and returns its result. Returns nothing if the user has left
   * with the back button, or a link has opened another page.
   */
  showProgress<Result>(work: Promise<Result>): Promise<Result | undefined>;

  showDateDialog(options: {
    date: CalendarDay;
    minimumDate?: CalendarDay;
    maximumDate?: CalendarDay;
  }): Promise<CalendarDay | undefined>;

  showTimeDialog(options: { time: ClockTime }): Promise<ClockTime | undefined>;
}
