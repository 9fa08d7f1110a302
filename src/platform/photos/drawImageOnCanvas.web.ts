interface ImageArea {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Fills a canvas with a part of a picture. It is saved as JPEG, which knows no transparency: that turns white. */
export function drawImageOnCanvas(
  canvas: HTMLCanvasElement,
  picture: ImageBitmap,
  { left, top, width, height }: ImageArea,
) {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser can draw no more pictures.');
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, left, top, width, height, 0, 0, canvas.width, canvas.height);
}
