import { createScreen } from './createScreen';

/** Modal screens of src/ui, which any screen can open. */
export const sharedModals = {
  ModalMultiselectNative: createScreen(() => import('@/ui/modals/ModalMultiselectNative')),
  ModalSearchAndroid: createScreen(() => import('@/ui/modals/ModalSearchAndroid'), {}),
  ModalSelectItemsNative: createScreen(() => import('@/ui/modals/ModalSelectItemsNative')),
};
