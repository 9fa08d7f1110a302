import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Dialogs } from './types';

/** The module behind `Alert`, which itself shows no lists. */
interface DialogManager extends TurboModule {
  showAlert(
    options: { title?: string; items: string[]; buttonNegative?: string; cancelable: boolean },
    onError: (error: string) => void,
    onAction: (action: 'buttonClicked' | 'dismissed', index?: number) => void,
  ): void;
}

/** Buttons below the list have negative positions. */
export const showList: Dialogs['showList'] = ({ title, items, negativeLabel }) =>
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
