import { Platform } from 'react-native';

/** In the browser some roles don't react by themselves to the keys that people expect to press them with. */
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
