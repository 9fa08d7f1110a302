import { placeholder } from './placeholder';

/** The modal screens of the component kit, which any screen may open. */
export const modals = {
  ModalMultiselectNative: placeholder('ModalMultiselectNative'),
  ModalSearchAndroid: placeholder('ModalSearchAndroid', {}),
  ModalSelectItemsNative: placeholder('ModalSelectItemsNative'),
};
