import { openOverlay } from '@/platform/host/overlays';
import { Toast } from './Toast';
import type { ShowToast } from './types';

/** iOS has no toast of its own. */
export const showToast: ShowToast = (text) => {
  openOverlay((end) => <Toast text={text} onEnd={end} />);
};
