import { registerOverlay } from '@/platform/backButton';
import { saveKeyboardFocus } from '@/platform/keyboardFocus';
import { createDomElement } from './createDomElement';
import { addStyles } from './styles';

interface DialogOptions<Result> {
  className: string;
  style?: Partial<CSSStyleDeclaration>;
  /** Whether Escape and a click on the backdrop close the dialog. */
  isCancelable: boolean;
  /** Whether the browser's back button closes the dialog. */
  closesOnBack?: boolean;
  createContent: (close: (result?: Result) => void) => (Node | string)[];
}

/**
 * Opens a modal `<dialog>`. The browser traps the focus in it. Resolves to the result when the dialog closes, or to
 * undefined if it was cancelled.
 */
export function openDialog<Result>({
  className,
  style,
  isCancelable,
  closesOnBack = true,
  createContent,
}: DialogOptions<Result>) {
  addStyles();
  return new Promise<Result | undefined>((resolve) => {
    let result: Result | undefined;
    // Close only if the press started on the backdrop: the touch that opened a menu may end there.
    let isBackdropPressed = false;
    const dialog = createDomElement('dialog', {
      className: `platform-dialog ${className}`,
      onpointerdown: ({ target }) => {
        isBackdropPressed = target === dialog;
      },
      onclick: ({ target }) => {
        if (isCancelable && isBackdropPressed && target === dialog) dialog.close();
      },
      onclose: async () => {
        dialog.remove();
        returnFocus();
        await unregisterOverlay();
        resolve(result);
      },
    });
    Object.assign(dialog.style, style);
    // Chrome lets users cancel any dialog by pressing Escape twice, unless `closedby` is "none".
    if (!isCancelable) dialog.setAttribute('closedby', 'none');
    const close = (value?: Result) => {
      result = value;
      dialog.close();
    };
    dialog.append(createDomElement('div', { className: 'content' }, ...createContent(close)));
    const [name, description] = dialog.querySelectorAll('h2, p');
    if (name) dialog.ariaLabel = name.textContent;
    if (description) dialog.ariaDescription = description.textContent;
    document.body.append(dialog);
    // Remember the focused button ourselves: browsers don't restore the focus to a button that is disabled by then.
    const returnFocus = saveKeyboardFocus();
    dialog.showModal();
    const unregisterOverlay = registerOverlay(closesOnBack ? () => dialog.close() : undefined);
  });
}

/** Text button for the action row of a dialog. */
export const createTextButton = (label: string, onclick: () => void) =>
  createDomElement('button', { type: 'button', className: 'text-button', textContent: label, onclick });

export const createButtonRow = (...buttons: HTMLButtonElement[]) =>
  createDomElement('div', { className: 'actions' }, ...buttons);
