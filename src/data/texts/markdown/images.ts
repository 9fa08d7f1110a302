export const createImageMarkdown = (url: string) => `![](${url})`;

export const removeImages = (text: string, urls: readonly string[]): string =>
  urls.reduce((rest, url) => rest.replaceAll(createImageMarkdown(url), ''), text);
