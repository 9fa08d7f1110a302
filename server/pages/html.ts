/** Safe HTML, which is inserted into pages without escaping. */
class Html {
  constructor(readonly text: string) {}
}

type Value = Html | Html[] | string | number | false | undefined;

/** Template tag for HTML. Escapes all values, except for HTML that it has created itself. */
export function html(texts: TemplateStringsArray, ...values: Value[]): Html {
  return new Html(texts.reduce((built, text, index) => built + escapeValue(values[index - 1]) + text));
}

function escapeValue(value: Value): string {
  if (value instanceof Html) return value.text;
  if (Array.isArray(value)) return value.map(escapeValue).join('');
  if (value === undefined || value === false) return '';
  return String(value).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** Creates a page for phone screens, in light and dark mode. */
export const renderPage = (title: string, content: Html) => renderDocument(title, html`<h1>${title}</h1>${content}`);

export const renderDocument = (title: string, body: Html, style?: Html): string =>
  html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
:root { color-scheme: light dark; --line: light-dark(#d6dde3, #36424b); --soft: light-dark(#51606b, #a9b7c1); --accent: light-dark(#00658f, #7fd0ff); --card: light-dark(#fff, #182127); --text: light-dark(#14212b, #e8eef2) }
body { margin: 0 auto; max-width: 36rem; padding: 1.5rem 1rem 4rem; font: 1rem/1.5 system-ui, sans-serif; color: var(--text); background: light-dark(#f4f7f9, #0f1519) }
h1 { font-size: 1.5rem; line-height: 1.25; margin: 0 0 1rem }
h2 { font-size: 1rem; margin: 2rem 0 .5rem }
p { margin: .5rem 0 }
a { color: var(--accent) }
small { color: var(--soft) }
article { background: var(--card); border: 1px solid var(--line); border-radius: 12px; padding: .75rem 1rem; margin: .5rem 0 }
article strong { display: block }
.button { display: block; padding: .7rem 1rem; border-radius: 999px; text-align: center; text-decoration: none; border: 1px solid var(--line) }
.button.success { background: var(--accent); color: light-dark(#fff, #00344c); border-color: transparent; font-weight: 600 }
.code { font: 600 2rem/1.3 ui-monospace, monospace; letter-spacing: .15em }
${style}
</style>
${body}
</html>`.text;
