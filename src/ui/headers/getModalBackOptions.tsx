import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { BrowserBackButton } from './BrowserBackButton';
import { ModalBackArrow } from './ModalBackArrow';

/**
 * Returns the header options for the back arrow of a modal screen. Android shows the arrow natively, iOS never does in
 * modals, and browsers always do.
 */
export function getModalBackOptions(headerBackVisible: boolean): NativeStackNavigationOptions {
  if (Platform.OS === 'ios' && headerBackVisible) return { headerBackVisible, headerLeft: () => <ModalBackArrow /> };
  if (Platform.OS === 'web')
    return { headerBackVisible, headerLeft: (props) => headerBackVisible && <BrowserBackButton {...props} /> };
  return { headerBackVisible, headerLeft: undefined };
}
