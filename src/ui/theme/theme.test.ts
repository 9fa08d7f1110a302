import { getRippleColor } from './getRippleColor';
import { getThemeDefaultByScheme } from './themeNative';

test('the theme has the colours of the seed in a light and a dark form', () => {
  const light = getThemeDefaultByScheme('light');
  const dark = getThemeDefaultByScheme('dark');

  expect(getThemeDefaultByScheme(null)).toBe(light);
  expect(light).toMatchObject({ primary: '#236488', onPrimary: '#ffffff', onSurface: '#181c20' });
  expect(dark.background).toMatch(/^#[0-2]/);
  expect(dark.onSurface38).toBe(`${dark.onSurface}61`.toUpperCase());
});

test.each([
  ['#ffffff', 'rgba(255, 255, 255, 0.32)'],
  ['#00658F1F', 'rgba(0, 101, 143, 0.32)'],
  ['rgba(1, 2, 3, 0.9)', 'rgba(1, 2, 3, 0.32)'],
])('the ripple of %s is %s', (color, ripple) => {
  expect(getRippleColor(color)).toBe(ripple);
});
