import { createScreen } from './createScreen';

/** The modal screens of the component kit, which any screen may open. */
export const sharedModals = {
  ModalMultiselectNative: createScreen(() => import('@/ui/modals/ModalMultiselectNative')),
  ModalSearchAndroid: createScreen(() => import('@/ui/modals/ModalSearchAndroid'), {}),
  ModalSelectItemsNative: createScreen(() => import('@/ui/modals/ModalSelectItemsNative')),
};
