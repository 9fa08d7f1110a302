import { createDomElement } from '@/platform/dom/createDomElement';
import type { CalendarDay } from './types';

interface CalendarOptions {
  date: CalendarDay;
  minimumDate?: CalendarDay;
  maximumDate?: CalendarDay;
  locale: string;
  onChange: (date: CalendarDay) => void;
}

const DAY = 86_400_000;

/** Days are UTC midnights, because all days have 24 hours in UTC. */
const toUtcMidnight = ({ year, month, day }: CalendarDay) => Date.UTC(year, month, day);
const toCalendarDay = (day: number): CalendarDay => {
  const date = new Date(day);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth(), day: date.getUTCDate() };
};

/** Labels of the arrow buttons, and the number of months by which they move. */
const monthButtons: [string, number][] = [
  ['«', -12],
  ['‹', -1],
  ['›', 1],
  ['»', 12],
];

/** Adds months. If the new month is too short for the day, returns the last day of the month. */
function addMonths(day: number, months: number): number {
  const { year, month, day: dayOfMonth } = toCalendarDay(day);
  return Math.min(Date.UTC(year, month + months, dayOfMonth), Date.UTC(year, month + months + 1, 0));
}

/** Creates a calendar that shows one month. Users select a day by pointer, or with the arrow and page keys. */
export function createCalendarElement({
  date,
  minimumDate,
  maximumDate,
  locale,
  onChange,
}: CalendarOptions): HTMLElement {
  const minimum = minimumDate ? toUtcMidnight(minimumDate) : -Infinity;
  const maximum = maximumDate ? toUtcMidnight(maximumDate) : Infinity;
  const now = new Date();
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  const firstWeekday = getFirstWeekday(locale);
  const format = (day: number, options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' }).format(day);

  let chosen = toUtcMidnight(date);
  const root = createDomElement('div', { className: 'platform-calendar' });

  const move = (day: number) => {
    chosen = Math.max(minimum, Math.min(day, maximum));
    onChange(toCalendarDay(chosen));
    draw();
    root.querySelector<HTMLElement>('[aria-pressed=true]')?.focus();
  };

  const dayButton = (day: number) => {
    const button = createDomElement('button', {
      type: 'button',
      textContent: format(day, { day: 'numeric' }),
      ariaLabel: format(day, { dateStyle: 'full' }),
      ariaPressed: String(day === chosen),
      disabled: day < minimum || day > maximum,
      tabIndex: day === chosen ? 0 : -1,
      autofocus: day === chosen,
      onclick: () => move(day),
    });
    if (day === today) button.setAttribute('aria-current', 'date');
    return button;
  };

  const arrow = ([sign, months]: [string, number], index: number) => {
    const target = addMonths(chosen, months);
    const { year, month } = toCalendarDay(target);
    return createDomElement('button', {
      type: 'button',
      className: 'arrow',
      textContent: sign,
      ariaLabel: format(target, { month: 'long', year: 'numeric' }),
      disabled: Date.UTC(year, month + 1, 0) < minimum || Date.UTC(year, month) > maximum,
      onclick: () => {
        move(target);
        root.querySelectorAll<HTMLElement>('.arrow')[index]?.focus();
      },
    });
  };

  const draw = () => {
    const { year, month } = toCalendarDay(chosen);
    const firstOfMonth = Date.UTC(year, month);
    const daysBefore = (new Date(firstOfMonth).getUTCDay() - firstWeekday + 7) % 7;
    const daysInMonth = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
    const start = firstOfMonth - daysBefore * DAY;
    const week = [0, 1, 2, 3, 4, 5, 6];
    const row = (index: number) =>
      createDomElement(
        'tr',
        {},
        ...week.map((weekday) => {
          const day = start + (index * 7 + weekday) * DAY;
          return createDomElement('td', {}, ...(toCalendarDay(day).month === month ? [dayButton(day)] : []));
        }),
      );
    root.replaceChildren(
      createDomElement(
        'div',
        { className: 'header' },
        createDomElement(
          'span',
          { className: 'month', ariaLive: 'polite' },
          format(chosen, { month: 'long', year: 'numeric' }),
        ),
        createDomElement('span', {}, ...monthButtons.map(arrow)),
      ),
      createDomElement(
        'table',
        {},
        createDomElement(
          'tr',
          {},
          ...week.map((weekday) =>
            createDomElement('th', { textContent: format(start + weekday * DAY, { weekday: 'narrow' }) }),
          ),
        ),
        ...Array.from({ length: Math.ceil((daysBefore + daysInMonth) / 7) }, (_, index) => row(index)),
      ),
    );
  };

  root.onkeydown = (event) => {
    const steps: Record<string, () => number> = {
      ArrowLeft: () => chosen - DAY,
      ArrowRight: () => chosen + DAY,
      ArrowUp: () => chosen - 7 * DAY,
      ArrowDown: () => chosen + 7 * DAY,
      PageUp: () => addMonths(chosen, event.shiftKey ? -12 : -1),
      PageDown: () => addMonths(chosen, event.shiftKey ? 12 : 1),
    };
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    move(step());
  };

  draw();
  return root;
}

/** Returns the first day of the week. 0 is Sunday, as in `Date`. */
function getFirstWeekday(locale: string): number {
  const { getWeekInfo } = Intl.Locale.prototype as { getWeekInfo?: () => { firstDay: number } };
  return (getWeekInfo?.call(new Intl.Locale(locale)).firstDay ?? 7) % 7;
}
