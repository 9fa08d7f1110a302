import { announce } from '@/platform/announcements';
import { element } from '@/platform/dom/element';
import { addStyles } from '@/platform/dom/styles';
import type { ShowToast } from './types';

const DURATION = 3500;

let shown: HTMLElement | undefined;

/** Uses a popover, which is displayed above open dialogs. */
export const showToast: ShowToast = (text) => {
  addStyles();
  shown?.remove();
  const toast = element('div', { className: 'platform-toast', popover: 'manual' }, text);
  document.body.append(toast);
  toast.showPopover();
  announce(text);
  shown = toast;
  setTimeout(() => toast.remove(), DURATION);
};
