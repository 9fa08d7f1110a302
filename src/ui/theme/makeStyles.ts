import { StyleSheet } from 'react-native';
import { useThemeNative } from './ThemeProviderNative';
import type { ThemeNative } from './themeNative';

/**
 * Styles as a function of the theme, for the end of a component's file:
 * `const useStyles = makeStyles((theme) => ({ title: { color: theme.primary } }));`
 * They are made once a theme, however many components use them.
 */
export function makeStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  create: (theme: ThemeNative) => Styles & StyleSheet.NamedStyles<Styles>,
): () => Styles {
  const made = new WeakMap<ThemeNative, Styles>();

  // biome-ignore lint/correctness/noComponentHookFactories: called once for a file, never while drawing
  return function useStyles() {
    const theme = useThemeNative();
    const styles = made.get(theme) ?? StyleSheet.create(create(theme));
    made.set(theme, styles);
    return styles;
  };
}
