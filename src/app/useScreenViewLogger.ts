import type { NavigationContainerRefWithCurrent, ParamListBase } from '@react-navigation/native';
import { useRef } from 'react';
import { logAppEvent } from '@/platform/appAnalytics';

/** Returns a function that logs a screen view if the visible screen has changed. */
export function useScreenViewLogger(navigation: NavigationContainerRefWithCurrent<ParamListBase>) {
  const lastName = useRef<string>(undefined);
  return () => {
    const name = navigation.getCurrentRoute()?.name;
    if (!name || name === lastName.current) return;
    lastName.current = name;
    logAppEvent('screen_view', { screen_name: name, screen_class: name });
  };
}
