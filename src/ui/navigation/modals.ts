import { screen } from './screen';

/** The modal screens of the component kit, which any screen may open. */
export const modals = {
  ModalMultiselectNative: screen(() => import('@/ui/modals/ModalMultiselectNative')),
  ModalSearchAndroid: screen(() => import('@/ui/modals/ModalSearchAndroid'), {}),
  ModalSelectItemsNative: screen(() => import('@/ui/modals/ModalSelectItemsNative')),
};
