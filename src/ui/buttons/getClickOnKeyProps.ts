import { Platform } from 'react-native';

/** Makes the given keys click the focused element. Browsers don't support them for all roles. */
export function getClickOnKeyProps(...keys: ('Enter' | ' ')[]) {
  if (Platform.OS !== 'web') return undefined;
  return {
    onKeyDown: (event: KeyboardEvent) => {
      if (!keys.some((key) => key === event.key)) return;
      event.preventDefault();
      (event.currentTarget as HTMLElement).click();
    },
  };
}
