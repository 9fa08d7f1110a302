// biome-ignore lint/correctness/useReactNativePlatformComponents: Android uses showListDialog.android.ts instead.
import { ActionSheetIOS } from 'react-native';
import { registerOverlay } from '@/platform/backButton';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import type { Dialogs } from './types';

/** Always adds a cancel button, because an action sheet can't be dismissed without one. */
export const showListDialog: Dialogs['showListDialog'] = ({
  title,
  items,
  negativeLabel = getDialogSettings().texts.cancel,
}) =>
  new Promise((resolve) => {
    const end = (index: number) => {
      unregisterOverlay();
      resolve(items[index]?.id);
    };
    const unregisterOverlay = registerOverlay(() => {
      ActionSheetIOS.dismissActionSheet();
      end(items.length);
    });
    const options = [...items.map((item) => item.label), negativeLabel];
    ActionSheetIOS.showActionSheetWithOptions({ title, options, cancelButtonIndex: items.length }, end);
  });
