import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Dialogs } from './types';

/** The native module behind React Native's `Alert`, which has no API for lists. */
interface DialogManager extends TurboModule {
  showAlert(
    options: { title?: string; items: string[]; buttonNegative?: string; cancelable: boolean },
    onError: (error: string) => void,
    onAction: (action: 'buttonClicked' | 'dismissed', index?: number) => void,
  ): void;
}

/** The negative button has a negative index, so it resolves to undefined. */
export const showListDialog: Dialogs['showListDialog'] = ({ title, items, negativeLabel }) =>
  new Promise((resolve, reject) => {
    TurboModuleRegistry.getEnforcing<DialogManager>('DialogManagerAndroid').showAlert(
      {
        ...(title && { title }),
        ...(negativeLabel && { buttonNegative: negativeLabel }),
        items: items.map((item) => item.label),
        cancelable: true,
      },
      (error) => reject(new Error(error)),
      (_action, index = -1) => resolve(items[index]?.id),
    );
  });
