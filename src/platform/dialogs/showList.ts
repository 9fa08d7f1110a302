// biome-ignore lint/correctness/useReactNativePlatformComponents: Android has its own file beside this one.
import { ActionSheetIOS } from 'react-native';
import { registerOverlay } from '@/platform/backButton';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import type { Dialogs } from './types';

/** An action sheet without a cancel button could not be put away. */
export const showList: Dialogs['showList'] = ({ title, items, negativeLabel = getDialogSettings().texts.cancel }) =>
  new Promise((resolve) => {
    const end = (index: number) => {
      uncover();
      resolve(items[index]?.id);
    };
    const uncover = registerOverlay(() => {
      ActionSheetIOS.dismissActionSheet();
      end(items.length);
    });
    const options = [...items.map((item) => item.label), negativeLabel];
    ActionSheetIOS.showActionSheetWithOptions({ title, options, cancelButtonIndex: items.length }, end);
  });
