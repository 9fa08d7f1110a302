import type { DialogColors } from '@/platform/dialogHost/dialogSettings';
import { createDomElement } from './createDomElement';

/** Same font stack as the app's texts. */
const fontFamily = "-apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, Helvetica, Arial, sans-serif";

/** These colours apply until `setColors` is called, and follow the system's light or dark mode. */
const css = `
:root {
  --platform-surface: #f6fafe; --platform-on-surface: #171c1f; --platform-on-surface-variant: #40484d;
  --platform-outline: #71787e; --platform-surface-variant: #dde3ea; --platform-error: #ba1a1a;
  --platform-primary: #00658f; --platform-on-primary: #ffffff;
}
@media (prefers-color-scheme: dark) {
  :root {
    --platform-surface: #0f1417; --platform-on-surface: #dfe3e7; --platform-on-surface-variant: #c0c7cd;
    --platform-outline: #8a9297; --platform-surface-variant: #40484d; --platform-error: #ffb4ab;
    --platform-primary: #8acff5; --platform-on-primary: #00344c;
  }
}
.platform-dialog, .platform-toast {
  box-sizing: border-box; border: 0; padding: 0; font: 400 14px/20px ${fontFamily};
  -webkit-tap-highlight-color: transparent;
}
.platform-dialog {
  color-scheme: light dark; color: var(--platform-on-surface); box-shadow: 0 4px 8px 3px #00000026, 0 1px 3px #0000004d;
  background: color-mix(in srgb, var(--platform-primary) 8%, var(--platform-surface));
  overscroll-behavior: contain; transition: opacity 150ms, transform 150ms;
}
@starting-style { .platform-dialog[open] { opacity: 0; transform: translateY(8px); } }
@media (prefers-reduced-motion: reduce) { .platform-dialog { transition: none; } }
.platform-dialog::backdrop { background: #00000066; }
.platform-dialog button {
  border: 0; background: none; color: inherit; font: inherit; cursor: pointer; text-align: start;
}
.platform-dialog button:hover { background: color-mix(in srgb, currentColor 8%, transparent); }
.platform-dialog button:active { background: color-mix(in srgb, currentColor 16%, transparent); }
.platform-dialog :focus-visible { outline: 2px solid var(--platform-primary); outline-offset: -2px; }
.platform-dialog button:disabled { opacity: 0.38; cursor: default; background: none; }

.platform-box {
  width: max-content; min-width: min(280px, 100vw - 48px); max-width: min(400px, 100vw - 48px);
  max-height: calc(100dvh - 48px); border-radius: 28px;
}
.platform-box > .content { display: flex; flex-direction: column; max-height: inherit; overflow: auto; padding: 24px; box-sizing: border-box; }
.platform-box h2 { margin: 0 0 16px; font: 400 24px/32px ${fontFamily}; overflow-wrap: anywhere; }
.platform-box p {
  margin: 0; color: var(--platform-on-surface-variant); overflow: auto; overflow-wrap: anywhere; white-space: pre-line;
}
.platform-box .actions { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; padding-top: 24px; }
.platform-dialog .text-button {
  min-height: 40px; padding: 0 12px; border-radius: 20px; color: var(--platform-primary); font-weight: 500;
}
.platform-box .list { margin: 0 -24px; overflow: auto; }
.platform-box .list:first-child { margin-top: -8px; }
.platform-dialog .row { display: block; width: 100%; min-height: 48px; padding: 12px 24px; font-size: 16px; line-height: 24px; }

.platform-menu { position: fixed; inset: auto; margin: 0; min-width: 112px; max-width: 280px; border-radius: 4px; padding: 8px 0; }
.platform-menu::backdrop { background: transparent; }
.platform-menu .row { padding: 12px; }
.platform-dialog .destructive { color: var(--platform-error); }

/* Blocks the page at once, but becomes visible only after 300 ms. */
.platform-progress { border-radius: 28px; padding: 24px; animation: platform-appear 150ms 300ms backwards; }
.platform-progress::backdrop { animation: platform-appear 150ms 300ms backwards; }
.platform-progress [role=progressbar] {
  width: 36px; height: 36px; box-sizing: border-box; border-radius: 50%;
  border: 4px solid var(--platform-primary); border-right-color: transparent; animation: platform-turn 1s linear infinite;
}
@keyframes platform-appear { from { opacity: 0; } }
@keyframes platform-turn { to { transform: rotate(1turn); } }

.platform-toast {
  inset: auto 0 96px; margin: 0 auto; width: max-content; max-width: min(560px, 100vw - 32px); padding: 14px 16px;
  border-radius: 4px; color: var(--platform-surface); background: var(--platform-on-surface);
  box-shadow: 0 4px 8px 3px #00000026; pointer-events: none;
}

/* A week fits the width of the smallest phones. */
.platform-calendar { --day: min(40px, (100vw - 72px) / 7); flex-shrink: 0; }
.platform-calendar .header { display: flex; gap: 4px; align-items: center; justify-content: space-between; margin: 0 -12px 8px 0; }
.platform-calendar .header > :last-child { flex-shrink: 0; }
.platform-calendar .month { font-weight: 500; }
.platform-calendar .arrow { width: 32px; padding: 0; height: 40px; border-radius: 20px; font-size: 24px; text-align: center; }
.platform-calendar table { border-collapse: collapse; margin: 0 -12px; }
.platform-calendar th { width: var(--day); height: var(--day); padding: 0; font-weight: 400; color: var(--platform-on-surface-variant); }
.platform-calendar td { padding: 0; }
.platform-calendar td button { display: block; width: var(--day); height: var(--day); border-radius: 20px; padding: 0; text-align: center; }
.platform-calendar [aria-current] { box-shadow: inset 0 0 0 1px var(--platform-primary); color: var(--platform-primary); }
.platform-calendar td button[aria-pressed='true'] { background: var(--platform-primary); color: var(--platform-on-primary); }
.platform-dialog input[type='time'] {
  padding: 12px 16px; border: 1px solid var(--platform-outline); border-radius: 4px; background: none; color: inherit;
  font: 400 32px/40px ${fontFamily};
}

.platform-cropper { width: 400px; }
.platform-cropper .frame { display: block; width: 100%; min-height: 0; object-fit: contain; cursor: move; touch-action: none; }
.platform-cropper input { flex-shrink: 0; margin: 24px 0 0; accent-color: var(--platform-primary); }
`;

/** Adds the styles for all DOM elements of src/platform to the page, once. */
export function addStyles() {
  if (document.getElementById('platform-styles')) return;
  document.head.append(createDomElement('style', { id: 'platform-styles', textContent: css }));
}

export function setColors(colors: DialogColors) {
  for (const [name, color] of Object.entries(colors)) {
    const variable = name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    document.documentElement.style.setProperty(`--platform-${variable}`, color);
  }
}
