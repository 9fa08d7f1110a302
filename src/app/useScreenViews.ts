import type { NavigationContainerRefWithCurrent, ParamListBase } from '@react-navigation/native';
import { useRef } from 'react';
import { logAppEvent } from '@/platform/appAnalytics';

/** Reports the screen on top, each time that it is another one than before. */
export function useScreenViews(navigation: NavigationContainerRefWithCurrent<ParamListBase>) {
  const lastName = useRef<string>(undefined);
  return () => {
    const name = navigation.getCurrentRoute()?.name;
    if (!name || name === lastName.current) return;
    lastName.current = name;
    logAppEvent('screen_view', { screen_name: name, screen_class: name });
  };
}
