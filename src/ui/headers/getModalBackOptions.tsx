import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { BrowserHeaderBackButton } from './BrowserHeaderBackButton';
import { ModalBackArrow } from './ModalBackArrow';

/**
 * Returns the header options for the back arrow of a modal screen. Android shows the arrow natively, iOS never does in
 * modals, and browsers always do.
 */
export function getModalBackOptions(headerBackVisible: boolean): NativeStackNavigationOptions {
  if (Platform.OS === 'ios' && headerBackVisible) return { headerBackVisible, headerLeft: () => <ModalBackArrow /> };
  if (Platform.OS === 'web')
    return { headerBackVisible, headerLeft: (props) => headerBackVisible && <BrowserHeaderBackButton {...props} /> };
  return { headerBackVisible, headerLeft: undefined };
}
