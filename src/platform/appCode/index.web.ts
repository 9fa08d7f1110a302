import type { AppCodeService } from './types';

/** Whoever has answered in the server's place may have done so for code as well: the browser takes that for loaded. */
let wasServerAway = false;

export const explainMissingCode: AppCodeService['explainMissingCode'] = async (error) => {
  const page = await fetch('/', { cache: 'no-store' }).then(
    (answer) => answer.text(),
    () => '',
  );
  if (!page.includes('/_expo/static/')) {
    wasServerAway = true;
    return 'unreachable';
  }
  if (isOtherBuild(page)) return 'replaced';
  // So the bundler calls a file that has not arrived.
  if ((error as Error).name === 'AsyncRequireError') return 'unreachable';
  return wasServerAway ? 'replaced' : 'broken';
};

/** Every build names its scripts anew. */
function isOtherBuild(page: string): boolean {
  const own = [...document.querySelectorAll('body > script[src]')].map((script) => script.getAttribute('src') ?? '');
  return !own.every((address) => page.includes(address));
}
