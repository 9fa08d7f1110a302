/** Shows a picture in a text. */
export const writePicture = (url: string) => `![](${url})`;

export const removePictures = (text: string, urls: readonly string[]): string =>
  urls.reduce((rest, url) => rest.replaceAll(writePicture(url), ''), text);
