import type { CodeLoading } from './types';

/**
 * Whether something other than the server has responded, such as a captive portal. It may also have answered the
 * request for the code, which the browser then treats as loaded.
 */
let wasServerUnreachable = false;

export const classifyChunkLoadError: CodeLoading['classifyChunkLoadError'] = async (error) => {
  const html = await fetch('/', { cache: 'no-store' }).then(
    (response) => response.text(),
    () => '',
  );
  if (!html.includes('/_expo/static/')) {
    wasServerUnreachable = true;
    return 'unreachable';
  }
  if (isDifferentBuild(html)) return 'replaced';
  // Metro throws this error if a file couldn't be fetched.
  if ((error as Error).name === 'AsyncRequireError') return 'unreachable';
  return wasServerUnreachable ? 'replaced' : 'broken';
};

/** Whether the server has a newer build: each build has new script names. */
function isDifferentBuild(html: string): boolean {
  const own = [...document.querySelectorAll('body > script[src]')].map((script) => script.getAttribute('src') ?? '');
  return !own.every((address) => html.includes(address));
}
