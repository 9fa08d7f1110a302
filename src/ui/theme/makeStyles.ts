import { StyleSheet } from 'react-native';
import { useThemeNative } from './ThemeProviderNative';
import type { ThemeNative } from './themeNative';

/**
 * Creates a hook for styles that depend on the theme. Call it at the end of a component's file:
 * `const useStyles = makeStyles((theme) => ({ title: { color: theme.primary } }));`
 * The styles are created once per theme and shared by all components.
 */
export function makeStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  create: (theme: ThemeNative) => Styles & StyleSheet.NamedStyles<Styles>,
): () => Styles {
  const made = new WeakMap<ThemeNative, Styles>();

  // biome-ignore lint/correctness/noComponentHookFactories: called once per file, never during rendering.
  return function useStyles() {
    const theme = useThemeNative();
    const styles = made.get(theme) ?? StyleSheet.create(create(theme));
    made.set(theme, styles);
    return styles;
  };
}
