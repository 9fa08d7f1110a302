import type { Page } from '@playwright/test';

/** Tells what a screen reader has said by itself in the page that is open, from its next start on. */
export async function recordAnnouncements(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(observeLiveRegions);
  return () => page.evaluate(() => Reflect.get(window, 'speech') as string[]);
}

/** They know of a place for news once it is on the page, and say what comes in afterwards. */
function observeLiveRegions() {
  const speech: string[] = [];
  Object.assign(window, { speech });
  const known = new Set<Node>();
  const { attachShadow } = Element.prototype;
  Element.prototype.attachShadow = function (options) {
    const root = attachShadow.call(this, options);
    const follow = (changes: MutationRecord[]) => {
      for (const { target, addedNodes } of changes)
        if (known.has(target)) speech.push(...[...addedNodes].map(({ textContent }) => textContent ?? ''));
      for (const place of root.querySelectorAll('[role=log]')) known.add(place);
    };
    new MutationObserver(follow).observe(root, { childList: true, subtree: true });
    return root;
  };
}
