import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { createDomElement } from '@/platform/dom/createDomElement';
import { createButtonRow, createTextButton, openDialog } from '@/platform/dom/openDialog';
import { createCalendarElement } from './createCalendarElement.web';
import { getMenuPosition } from './getMenuPosition';
import type { Dialogs } from './types';

const createTitle = (text?: string) => (text ? [createDomElement('h2', { textContent: text })] : []);
const createParagraph = (text?: string) => (text ? [createDomElement('p', { textContent: text })] : []);

export const showAlert: Dialogs['showAlert'] = ({
  title: heading,
  text,
  buttonLabel = getDialogSettings().texts.ok,
}) => {
  openDialog<void>({
    className: 'platform-box',
    isCancelable: true,
    createContent: (close) => [
      ...createTitle(heading),
      ...createParagraph(text),
      createButtonRow(createTextButton(buttonLabel, close)),
    ],
  });
};

export const showConfirmation: Dialogs['showConfirmation'] = async ({
  title: heading,
  text,
  buttonNoLabel,
  buttonYesLabel,
  canBeLeft = false,
}) => {
  const isYes = await openDialog<boolean>({
    className: 'platform-box',
    isCancelable: false,
    closesOnBack: canBeLeft,
    createContent: (close) => [
      ...createTitle(heading),
      ...createParagraph(text),
      createButtonRow(
        createTextButton(buttonNoLabel, () => close(false)),
        createTextButton(buttonYesLabel, () => close(true)),
      ),
    ],
  });
  return isYes ?? false;
};

export const showListDialog: Dialogs['showListDialog'] = ({ title: heading, items, negativeLabel }) =>
  openDialog({
    className: 'platform-box',
    isCancelable: true,
    createContent: (close) => [
      ...createTitle(heading),
      createDomElement(
        'div',
        { className: 'list' },
        ...items.map(({ id, label }, index) =>
          createDomElement('button', {
            type: 'button',
            className: 'row',
            textContent: label,
            // Browsers may otherwise focus the list itself if it scrolls.
            autofocus: index === 0,
            onclick: () => close(id),
          }),
        ),
      ),
      ...(negativeLabel ? [createButtonRow(createTextButton(negativeLabel, () => close()))] : []),
    ],
  });

export const showMenu: Dialogs['showMenu'] = ({ anchor, items }) => {
  const place = getMenuPosition(anchor, { width: window.innerWidth, height: window.innerHeight });
  return openDialog<number>({
    className: 'platform-menu',
    style: Object.fromEntries(Object.entries(place).map(([name, value]) => [name, `${value}px`])),
    isCancelable: true,
    createContent: (close) => [
      createDomElement(
        'div',
        { role: 'menu', onkeydown: moveFocus },
        ...items.map(({ label, isDestructive, isDisabled = false }, index) =>
          createDomElement('button', {
            type: 'button',
            role: 'menuitem',
            className: isDestructive ? 'row destructive' : 'row',
            textContent: label,
            disabled: isDisabled,
            onclick: () => close(index),
          }),
        ),
      ),
    ],
  });
};

/** Moves the focus through the menu with the arrow keys, and wraps around at its ends. */
function moveFocus(event: KeyboardEvent) {
  const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
  if (!step) return;
  event.preventDefault();
  const rows = [...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('.row:enabled')];
  const focused = rows.indexOf(document.activeElement as HTMLElement);
  rows.at((focused + step) % rows.length)?.focus();
}

export const showProgress: Dialogs['showProgress'] = async (work) => {
  const isDone = await openDialog<boolean>({
    className: 'platform-progress',
    isCancelable: false,
    createContent: (close) => {
      const finish = () => close(true);
      work.then(finish, finish);
      return [createDomElement('div', { role: 'progressbar', ariaLabel: getDialogSettings().texts.loading })];
    },
  });
  return isDone ? work : undefined;
};

export const showDateDialog: Dialogs['showDateDialog'] = ({ date, ...limits }) => {
  const { locale, texts } = getDialogSettings();
  let chosen = date;
  return openDialog({
    className: 'platform-box',
    isCancelable: true,
    createContent: (close) => [
      createCalendarElement({
        ...limits,
        date,
        locale,
        onChange: (day) => {
          chosen = day;
        },
      }),
      createButtonRow(
        createTextButton(texts.cancel, () => close()),
        createTextButton(texts.ok, () => close(chosen)),
      ),
    ],
  });
};

export const showTimeDialog: Dialogs['showTimeDialog'] = ({ time }) => {
  const { texts } = getDialogSettings();
  const twoDigits = (count: number) => String(count).padStart(2, '0');
  const input = createDomElement('input', { type: 'time', value: `${twoDigits(time.hour)}:${twoDigits(time.minute)}` });
  return openDialog({
    className: 'platform-box',
    isCancelable: true,
    createContent: (close) => [
      input,
      createButtonRow(
        createTextButton(texts.cancel, () => close()),
        createTextButton(texts.ok, () => {
          const [hour = time.hour, minute = time.minute] = input.value ? input.value.split(':').map(Number) : [];
          close({ hour, minute });
        }),
      ),
    ],
  });
};
