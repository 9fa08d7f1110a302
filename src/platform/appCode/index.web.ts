import type { AppCodeService } from './types';

export const explainMissingCode: AppCodeService['explainMissingCode'] = async (error) => {
  const page = await fetch('/', { cache: 'no-store' }).then(
    (answer) => answer.text(),
    () => '',
  );
  if (isOtherBuild(page)) return 'replaced';
  // So the bundler calls a file that has not arrived.
  return (error as Error).name === 'AsyncRequireError' ? 'unreachable' : 'broken';
};

/** Every build names its scripts anew. Another page may answer in the place of the app's: that says nothing. */
function isOtherBuild(page: string): boolean {
  const own = [...document.querySelectorAll('body > script[src]')].map((script) => script.getAttribute('src') ?? '');
  return page.includes('/_expo/static/') && !own.every((address) => page.includes(address));
}
