interface ImageArea {
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * Draws a part of an image over the whole canvas. Transparent pixels become white, because the canvas is saved as a
 * JPEG.
 */
export function drawImageOnCanvas(
  canvas: HTMLCanvasElement,
  picture: ImageBitmap,
  { left, top, width, height }: ImageArea,
) {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser could not create a 2D canvas context.');
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, left, top, width, height, 0, 0, canvas.width, canvas.height);
}
