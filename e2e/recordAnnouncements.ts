import type { Page } from '@playwright/test';

/**
 * Records live region announcements of the screen reader, starting with the next load of the page. Returns a function
 * that reads the announcements.
 */
export async function recordAnnouncements(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(observeLiveRegions);
  return () => page.evaluate(() => Reflect.get(window, 'speech') as string[]);
}

/** Screen readers only announce text that is added to a live region after that region was rendered. */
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
