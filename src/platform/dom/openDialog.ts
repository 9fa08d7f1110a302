import { coverPage } from '@/platform/backKey';
import { rememberFocus } from '@/platform/keyboardFocus';
import { element } from './element';
import { addStyles } from './styles';

interface DialogOptions<Result> {
  className: string;
  style?: Partial<CSSStyleDeclaration>;
  /** Whether Escape and a click beside the dialog close it. */
  isCancelable: boolean;
  /** Whether the browser's way back does. */
  closesOnBack?: boolean;
  draw: (close: (result?: Result) => void) => (Node | string)[];
}

/**
 * Opens a dialog above everything else. The browser keeps the focus inside and gives it back afterwards.
 * Resolves once it is closed: to the result that it was closed with, or to nothing.
 */
export function openDialog<Result>({
  className,
  style,
  isCancelable,
  closesOnBack = true,
  draw,
}: DialogOptions<Result>) {
  addStyles();
  return new Promise<Result | undefined>((resolve) => {
    let result: Result | undefined;
    // A menu that opens under a finger must not close when the finger is lifted.
    let isPressedBeside = false;
    const dialog = element('dialog', {
      className: `platform-dialog ${className}`,
      onpointerdown: ({ target }) => {
        isPressedBeside = target === dialog;
      },
      onclick: ({ target }) => {
        if (isCancelable && isPressedBeside && target === dialog) dialog.close();
      },
      onclose: async () => {
        dialog.remove();
        returnFocus();
        await leaveHistory();
        resolve(result);
      },
    });
    Object.assign(dialog.style, style);
    // Browsers let a second Escape through unless the dialog is closed by its own buttons only.
    if (!isCancelable) dialog.setAttribute('closedby', 'none');
    const close = (value?: Result) => {
      result = value;
      dialog.close();
    };
    dialog.append(element('div', { className: 'content' }, ...draw(close)));
    const [name, description] = dialog.querySelectorAll('h2, p');
    if (name) dialog.ariaLabel = name.textContent;
    if (description) dialog.ariaDescription = description.textContent;
    document.body.append(dialog);
    // The browser forgets a button that is disabled until the answer.
    const returnFocus = rememberFocus();
    dialog.showModal();
    const leaveHistory = coverPage(closesOnBack ? () => dialog.close() : undefined);
  });
}

/** A text button as dialogs have them along their lower edge. */
export const textButton = (label: string, onclick: () => void) =>
  element('button', { type: 'button', className: 'text-button', textContent: label, onclick });

export const actions = (...buttons: HTMLButtonElement[]) => element('div', { className: 'actions' }, ...buttons);
