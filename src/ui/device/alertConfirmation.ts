/** Asks before something weighty is done; only one of the two buttons closes the dialog. */
export { showConfirmation as alertConfirmation } from '@/platform/dialogs';
