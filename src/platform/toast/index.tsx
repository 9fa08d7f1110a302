import { openOverlay } from '@/platform/dialogHost/overlays';
import { Toast } from './Toast';
import type { ShowToast } from './types';

/** Renders the toast, because iOS has no native one. */
export const showToast: ShowToast = (text) => {
  openOverlay((end) => <Toast text={text} onEnd={end} />);
};
