/** @jest-environment jsdom */
import { createCalendarElement } from './createCalendarElement.web';
import type { CalendarDay } from './types';

/** Creates a calendar and presses keys. Returns the selected date after each key. */
function press(
  start: CalendarDay,
  limits: { minimumDate?: CalendarDay; maximumDate?: CalendarDay },
  ...keys: string[]
) {
  const chosen: string[] = [];
  const root = createCalendarElement({
    ...limits,
    date: start,
    locale: 'en',
    onChange: ({ year, month, day }) => chosen.push(`${year}-${month + 1}-${day}`),
  });
  for (const key of keys) root.dispatchEvent(new KeyboardEvent('keydown', { key }));
  return { chosen, root };
}

test('selects dates by day, week and month with the arrow and page keys, within the limits', () => {
  const endOfJanuary = { year: 2024, month: 0, day: 31 };
  const limits = { minimumDate: { year: 2024, month: 0, day: 30 }, maximumDate: { year: 2024, month: 2, day: 10 } };
  const { chosen } = press(
    endOfJanuary,
    limits,
    'PageDown',
    'ArrowRight',
    'ArrowDown',
    'ArrowDown',
    'PageUp',
    'PageUp',
  );
  expect(chosen).toEqual(['2024-2-29', '2024-3-1', '2024-3-8', '2024-3-10', '2024-2-10', '2024-1-30']);
});

test('disables days outside the limits, and the arrows to months without a selectable day', () => {
  const day = { year: 2025, month: 6, day: 20 };
  const { root } = press(day, { minimumDate: { ...day, day: 19 } });
  const buttons = [...root.querySelectorAll('button')];
  const isDisabled = (label: string) => buttons.find(({ ariaLabel }) => ariaLabel === label)?.disabled;
  expect(['Friday, July 18, 2025', 'Saturday, July 19, 2025', 'June 2025', 'August 2025'].map(isDisabled)).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('the arrow buttons move by a month or a year, and keep the focus', () => {
  const { chosen, root } = press({ year: 2024, month: 1, day: 29 }, {});
  document.body.append(root);
  const tap = (label: string) =>
    [...root.querySelectorAll('button')].find(({ ariaLabel }) => ariaLabel === label)?.click();
  tap('February 2023');
  tap('February 2022');
  tap('March 2022');
  expect(chosen).toEqual(['2023-2-28', '2022-2-28', '2022-3-28']);
  expect(document.activeElement?.textContent).toBe('›');
});
