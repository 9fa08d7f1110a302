import { createDomElement } from '@/platform/dom/createDomElement';
import type { Announce } from './types';

const TEXT_LIFETIME = 1000;

export const announce: Announce = (text) => {
  // One element per announcement, so that simultaneous ones are all read.
  const line = createDomElement('div', {}, text);
  liveRegions.append(line);
  setTimeout(() => line.remove(), TEXT_LIFETIME);
};

/**
 * Creates a visually hidden live region. Its shadow root is closed, so that searching the page for a text doesn't find
 * it twice.
 */
function createLiveRegions() {
  const host = createDomElement('div');
  Object.assign(host.style, {
    position: 'fixed',
    width: '1px',
    height: '1px',
    overflow: 'hidden',
    clipPath: 'inset(50%)',
  });
  const made = createDomElement('div', { role: 'log' });
  host.attachShadow({ mode: 'closed' }).append(made);
  document.body.append(host);
  return made;
}

/** Created on startup: the app's entry file imports this module for its side effect. */
const liveRegions = createLiveRegions();
