import { element } from '@/platform/dom/element';
import { actions, openDialog, textButton } from '@/platform/dom/openDialog';
import { getLook } from '@/platform/host/look';
import { calendar } from './calendar.web';
import { placeMenu } from './placeMenu';
import type { Dialogs } from './types';

const title = (text?: string) => (text ? [element('h2', { textContent: text })] : []);
const paragraph = (text?: string) => (text ? [element('p', { textContent: text })] : []);

export const showAlert: Dialogs['showAlert'] = ({ title: heading, text, buttonLabel = getLook().texts.ok }) => {
  openDialog<void>({
    className: 'platform-box',
    isCancelable: true,
    draw: (close) => [...title(heading), ...paragraph(text), actions(textButton(buttonLabel, close))],
  });
};

export const ask: Dialogs['ask'] = async ({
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
    draw: (close) => [
      ...title(heading),
      ...paragraph(text),
      actions(
        textButton(buttonNoLabel, () => close(false)),
        textButton(buttonYesLabel, () => close(true)),
      ),
    ],
  });
  return isYes ?? false;
};

export const showList: Dialogs['showList'] = ({ title: heading, items, negativeLabel }) =>
  openDialog({
    className: 'platform-box',
    isCancelable: true,
    draw: (close) => [
      ...title(heading),
      element(
        'div',
        { className: 'list' },
        ...items.map(({ id, label }, index) =>
          element('button', {
            type: 'button',
            className: 'row',
            textContent: label,
            // A long list could itself take the focus.
            autofocus: index === 0,
            onclick: () => close(id),
          }),
        ),
      ),
      ...(negativeLabel ? [actions(textButton(negativeLabel, () => close()))] : []),
    ],
  });

export const showMenu: Dialogs['showMenu'] = ({ anchor, items }) => {
  const place = placeMenu(anchor, { width: window.innerWidth, height: window.innerHeight });
  return openDialog<number>({
    className: 'platform-menu',
    style: Object.fromEntries(Object.entries(place).map(([name, value]) => [name, `${value}px`])),
    isCancelable: true,
    draw: (close) => [
      element(
        'div',
        { role: 'menu', onkeydown: moveFocus },
        ...items.map(({ label, isDestructive, isDisabled = false }, index) =>
          element('button', {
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

/** The arrow keys go round the menu. */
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
    draw: (close) => {
      const finish = () => close(true);
      work.then(finish, finish);
      return [element('div', { role: 'progressbar', ariaLabel: getLook().texts.loading })];
    },
  });
  return isDone ? work : undefined;
};

export const showDateDialog: Dialogs['showDateDialog'] = ({ date, ...limits }) => {
  const { locale, texts } = getLook();
  let chosen = date;
  return openDialog({
    className: 'platform-box',
    isCancelable: true,
    draw: (close) => [
      calendar({
        ...limits,
        date,
        locale,
        onChange: (day) => {
          chosen = day;
        },
      }),
      actions(
        textButton(texts.cancel, () => close()),
        textButton(texts.ok, () => close(chosen)),
      ),
    ],
  });
};

export const showTimeDialog: Dialogs['showTimeDialog'] = ({ time }) => {
  const { texts } = getLook();
  const twoDigits = (count: number) => String(count).padStart(2, '0');
  const input = element('input', { type: 'time', value: `${twoDigits(time.hour)}:${twoDigits(time.minute)}` });
  return openDialog({
    className: 'platform-box',
    isCancelable: true,
    draw: (close) => [
      input,
      actions(
        textButton(texts.cancel, () => close()),
        textButton(texts.ok, () => {
          const [hour = time.hour, minute = time.minute] = input.value ? input.value.split(':').map(Number) : [];
          close({ hour, minute });
        }),
      ),
    ],
  });
};
