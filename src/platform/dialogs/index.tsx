import { Alert } from 'react-native';
import { getLook } from '@/platform/host/look';
import { openOverlay } from '@/platform/host/overlays';
import { PopupMenu } from './PopupMenu';
import type { Dialogs } from './types';

export { showDateDialog, showTimeDialog } from './dateDialogs';
export { showList } from './showList';

export const showAlert: Dialogs['showAlert'] = ({ title = '', text, buttonLabel = getLook().texts.ok }) =>
  Alert.alert(title, text, [{ text: buttonLabel }]);

export const showConfirmation: Dialogs['showConfirmation'] = (options) =>
  Alert.alert(
    options.title,
    options.text,
    [
      { text: options.buttonNoLabel, onPress: options.onButtonNoPress, style: 'cancel' },
      { text: options.buttonYesLabel, onPress: options.onButtonYesPress },
    ],
    { cancelable: false },
  );

export const showMenu: Dialogs['showMenu'] = ({ anchor, items }) =>
  openOverlay((end) => <PopupMenu anchor={anchor} items={items} onClose={end} />);
