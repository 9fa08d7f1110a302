import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';
import type { SystemBars } from './types';

export const hideSystemBars: SystemBars['hideSystemBars'] = () => {
  StatusBar.setHidden(true, 'fade');
  if (Platform.OS !== 'android') return;
  // Show the bar first: the library ignores the call if it thinks that the bar is hidden, but Android may have shown it
  // again.
  NavigationBar.setHidden(false);
  NavigationBar.setHidden(true);
};
