import { element } from '@/platform/dom/element';
import type { Announce } from './types';

const DURATION = 1000;

export const announce: Announce = (text) => {
  // One element per announcement, so that simultaneous ones are all read.
  const line = element('div', {}, text);
  lines.append(line);
  setTimeout(() => line.remove(), DURATION);
};

/**
 * Creates a visually hidden live region. Its shadow root is closed, so that searching the page for a text doesn't find
 * it twice.
 */
function createLines() {
  const host = element('div');
  Object.assign(host.style, {
    position: 'fixed',
    width: '1px',
    height: '1px',
    overflow: 'hidden',
    clipPath: 'inset(50%)',
  });
  const made = element('div', { role: 'log' });
  host.attachShadow({ mode: 'closed' }).append(made);
  document.body.append(host);
  return made;
}

/** Created on startup: the app's entry file imports this module for its side effect. */
const lines = createLines();
