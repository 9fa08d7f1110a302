import { getContrast, getReadableTone, getTextColorOn, MIN_TEXT_CONTRAST } from './contrast';
import { getRippleColor } from './getRippleColor';
import { getThemeDefaultByScheme, type ThemeNative } from './themeNative';

test('creates a light and a dark theme from the seed colour', () => {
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
])('the ripple colour of %s is %s', (color, ripple) => {
  expect(getRippleColor(color)).toBe(ripple);
});

test.each(['light', 'dark'] as const)('all texts are readable on all surfaces of the %s theme', (scheme) => {
  const theme = getThemeDefaultByScheme(scheme);
  const names = Object.keys(theme) as (keyof ThemeNative)[];
  const surfaces = names.filter((name) => /^(background|surface[A-Za-z]*)$/.test(name));
  const texts = names.filter((name) => /^(primary|error|onBackground|onSurface|onSurfaceVariant|.+Text)$/.test(name));
  const pairs = texts.flatMap((text) => surfaces.map((surface) => [text, surface] as const));
  // Other text colours have their own surface, such as `onPrimary`.
  for (const text of names.filter((name) => /^on[A-Za-z]+$/.test(name)))
    pairs.push([text, text.replace(/^on./, (start) => start.slice(2).toLowerCase()) as keyof ThemeNative]);

  expect(pairs.length).toBeGreaterThan(30);
  expect(pairs.filter(([text, surface]) => !(getContrast(theme[text], theme[surface]) >= MIN_TEXT_CONTRAST))).toEqual(
    [],
  );
});

test('finds readable text colours for any colour that an operator chooses', () => {
  expect(getContrast('#000000', '#ffffff')).toBe(21);
  expect(['#00658f', '#FCC934', '#00994D'].map((color) => getTextColorOn(color))).toEqual([
    '#ffffff',
    '#000000',
    '#000000',
  ]);
  const steps = ['00', '33', '66', '99', 'cc', 'ff'];
  const colors = steps.flatMap((red) => steps.flatMap((green) => steps.map((blue) => `#${red}${green}${blue}`)));
  for (const color of colors) {
    expect(getContrast(getTextColorOn(color), color)).toBeGreaterThan(MIN_TEXT_CONTRAST);
    for (const background of ['#ffffff', '#101417', '#808080', color])
      expect(getContrast(getReadableTone(color, background), background)).toBeGreaterThanOrEqual(MIN_TEXT_CONTRAST);
  }
  expect(getReadableTone('#00658f', '#ffffff')).toBe('#00658f');
});
