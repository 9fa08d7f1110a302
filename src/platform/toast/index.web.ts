import { element } from '@/platform/dom/element';
import { addStyles } from '@/platform/dom/styles';
import type { ShowToast } from './types';

const DURATION = 3500;

let shown: HTMLElement | undefined;

/** A popover stands above everything else on the page, open dialogs included. */
export const showToast: ShowToast = (text) => {
  addStyles();
  shown?.remove();
  const toast = element('div', { className: 'platform-toast', popover: 'manual', role: 'status' });
  document.body.append(toast);
  toast.showPopover();
  // Screen readers tell what changes in a region that is already there.
  toast.textContent = text;
  shown = toast;
  setTimeout(() => toast.remove(), DURATION);
};
