/** Returns an image as a data URL, so that it needs no request. */
export const createSampleImage = (color: string, width = 1600, height = 800) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 200 100" preserveAspectRatio="xMidYMid slice"><rect width="200" height="100" fill="${color}"/><circle cx="150" cy="30" r="14" fill="#fff6"/><path d="M0 100 60 40l45 45 30-25 65 40z" fill="#0004"/></svg>`,
  )}`;
