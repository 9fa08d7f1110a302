import { element } from '@/platform/dom/element';
import type { Announce } from './types';

const DURATION = 1000;

export const announce: Announce = (text) => {
  // Several may come at once, and each of them is said.
  const line = element('div', {}, text);
  lines.append(line);
  setTimeout(() => line.remove(), DURATION);
};

/** Out of sight, and closed to whatever looks for a text on the page: it stands there once already. */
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

/** The app's entry loads this module for it. */
const lines = createLines();
