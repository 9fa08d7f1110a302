import { Alert, type AlertButton, Platform } from 'react-native';
import { subscribeToAppState, waitUntilActive } from '@/platform/appState';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { openOverlayAndRestoreFocus } from '@/platform/dialogHost/overlays';
import { PopupMenu } from './PopupMenu';
import { ProgressOverlay } from './ProgressOverlay';
import type { Dialogs } from './types';

export { showDateDialog, showTimeDialog } from './dateDialogs';
export { showListDialog } from './showListDialog';

/** The last alert in the queue. Each alert opens after the previous one has closed. */
let lastAlert: Promise<unknown> = Promise.resolve();

/**
 * Shows an alert once the previous one has closed and the app is active. Resolves to the index of the pressed button.
 * Without the queue, Android drops alerts that open in the background, and replaces an open alert with the next one.
 */
function queueAlert(title: string, text: string | undefined, buttons: AlertButton[]): Promise<number> {
  const show = () =>
    new Promise<number>((resolve) => {
      const open = () =>
        Alert.alert(
          title,
          text,
          buttons.map((button, index) => ({ ...button, onPress: () => end(index) })),
          { cancelable: false },
        );
      // Show the alert again when the app becomes active: Android drops an alert if the app was just going to the
      // background. If the alert is still open, it is replaced.
      const stopListening = subscribeToAppState((appState) => {
        if (Platform.OS === 'android' && appState === 'active') open();
      });
      const end = (index: number) => {
        stopListening();
        resolve(index);
      };
      open();
    });

  const result = lastAlert.then(waitUntilActive).then(show);
  lastAlert = result.catch(() => undefined);
  return result;
}

export const showAlert: Dialogs['showAlert'] = ({ title = '', text, buttonLabel = getDialogSettings().texts.ok }) => {
  queueAlert(title, text, [{ text: buttonLabel }]);
};

export const showConfirmation: Dialogs['showConfirmation'] = async ({ title, text, buttonNoLabel, buttonYesLabel }) =>
  (await queueAlert(title, text, [{ text: buttonNoLabel, style: 'cancel' }, { text: buttonYesLabel }])) === 1;

export const showMenu: Dialogs['showMenu'] = ({ anchor, items }) =>
  openOverlayAndRestoreFocus((end) => <PopupMenu anchor={anchor} items={items} onClose={end} />);

export const showProgress: Dialogs['showProgress'] = async (work) => {
  const isDone = await openOverlayAndRestoreFocus<boolean>((end) => {
    const finish = () => end(true);
    work.then(finish, finish);
    return <ProgressOverlay onDismiss={() => end()} />;
  });
  return isDone ? work : undefined;
};
