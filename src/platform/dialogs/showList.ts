// biome-ignore lint/correctness/useReactNativePlatformComponents: Android has its own file beside this one.
import { ActionSheetIOS } from 'react-native';
import { coverPage } from '@/platform/backKey';
import { getLook } from '@/platform/host/look';
import type { Dialogs } from './types';

/** An action sheet without a cancel button could not be put away. */
export const showList: Dialogs['showList'] = ({ title, items, negativeLabel = getLook().texts.cancel }) =>
  new Promise((resolve) => {
    const end = (index: number) => {
      uncover();
      resolve(items[index]?.id);
    };
    const uncover = coverPage(() => {
      ActionSheetIOS.dismissActionSheet();
      end(items.length);
    });
    const options = [...items.map((item) => item.label), negativeLabel];
    ActionSheetIOS.showActionSheetWithOptions({ title, options, cancelButtonIndex: items.length }, end);
  });
