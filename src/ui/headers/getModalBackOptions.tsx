import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { BrowserBackButton } from './BrowserBackButton';
import { ModalBackArrow } from './ModalBackArrow';

/** Android's header draws the arrow by itself; that of an iOS modal never does, that of a browser always. */
export function getModalBackOptions(headerBackVisible: boolean): NativeStackNavigationOptions {
  if (Platform.OS === 'ios' && headerBackVisible) return { headerBackVisible, headerLeft: () => <ModalBackArrow /> };
  if (Platform.OS === 'web')
    return { headerBackVisible, headerLeft: (props) => headerBackVisible && <BrowserBackButton {...props} /> };
  return { headerBackVisible, headerLeft: undefined };
}
