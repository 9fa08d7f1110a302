import { announce } from '@/platform/announcements';
import { createDomElement } from '@/platform/dom/createDomElement';
import { addStyles } from '@/platform/dom/styles';
import type { ShowToast } from './types';

const DURATION = 3500;

let visibleToast: HTMLElement | undefined;

/** Uses a popover, which is displayed above open dialogs. */
export const showToast: ShowToast = (text) => {
  addStyles();
  visibleToast?.remove();
  const toast = createDomElement('div', { className: 'platform-toast', popover: 'manual' }, text);
  document.body.append(toast);
  toast.showPopover();
  announce(text);
  visibleToast = toast;
  setTimeout(() => toast.remove(), DURATION);
};
