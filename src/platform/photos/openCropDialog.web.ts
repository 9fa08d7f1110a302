import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { createDomElement } from '@/platform/dom/createDomElement';
import { createButtonRow, createTextButton, openDialog } from '@/platform/dom/openDialog';
import { drawImageOnCanvas } from './drawImageOnCanvas.web';
import type { PhotoOptions } from './types';

const MAX_ZOOM = 4;
const ARROW_STEP = 16;
const arrowKeyMoves: Record<string, [number, number]> = {
  ArrowLeft: [ARROW_STEP, 0],
  ArrowRight: [-ARROW_STEP, 0],
  ArrowUp: [0, ARROW_STEP],
  ArrowDown: [0, -ARROW_STEP],
};

/**
 * Opens a dialog in which the user moves and zooms an image inside a frame. Resolves to the result of `read`, which
 * gets the cropped canvas, or to undefined if the user cancels. The dialog stays open until `read` has finished, so
 * that a form behind it can't be saved without the image.
 */
export async function openCropDialog<Result>(
  picture: ImageBitmap,
  options: PhotoOptions,
  read: (canvas: HTMLCanvasElement) => Promise<Result>,
): Promise<Result | undefined> {
  const { width = picture.width, height = picture.height, cropperToolbarTitle = '' } = options;
  const { texts } = getDialogSettings();
  const canvas = createDomElement('canvas', {
    width,
    height,
    className: 'frame',
    tabIndex: 0,
    ariaLabel: cropperToolbarTitle,
  });
  canvas.style.borderRadius = `${((options.cropperBorderRadiusWeb ?? 0) / width) * 100}%`;

  const pixelsOfPicture = Math.min(picture.width / width, picture.height / height);
  const centre = { x: picture.width / 2, y: picture.height / 2 };
  let zoom = 1;

  const draw = () => {
    const part = { width: (width * pixelsOfPicture) / zoom, height: (height * pixelsOfPicture) / zoom };
    centre.x = clamp(centre.x, part.width / 2, picture.width - part.width / 2);
    centre.y = clamp(centre.y, part.height / 2, picture.height - part.height / 2);
    drawImageOnCanvas(canvas, picture, { ...part, left: centre.x - part.width / 2, top: centre.y - part.height / 2 });
  };
  const move = (right: number, down: number) => {
    const pixels = ((width / canvas.clientWidth) * pixelsOfPicture) / zoom;
    centre.x -= right * pixels;
    centre.y -= down * pixels;
    draw();
  };

  canvas.onpointerdown = ({ pointerId }) => canvas.setPointerCapture(pointerId);
  canvas.onpointermove = (event) => {
    if (canvas.hasPointerCapture(event.pointerId)) move(event.movementX, event.movementY);
  };
  canvas.onkeydown = (event) => {
    const arrow = arrowKeyMoves[event.key];
    if (!arrow) return;
    event.preventDefault();
    move(...arrow);
  };

  const slider = createDomElement('input', { type: 'range', min: '1', max: `${MAX_ZOOM}`, step: 'any', value: '1' });
  slider.ariaLabel = cropperToolbarTitle;
  const readZoom = () => {
    zoom = Number(slider.value);
    draw();
  };
  slider.oninput = readZoom;
  canvas.onwheel = (event) => {
    event.preventDefault();
    slider.value = String(zoom * 1.002 ** -event.deltaY);
    readZoom();
  };

  const readFrame = async (close: (result: Promise<Result>) => void) => {
    const reading = read(canvas);
    await reading.catch(() => undefined);
    close(reading);
  };

  draw();
  return openDialog<Promise<Result>>({
    className: 'platform-box platform-cropper',
    isCancelable: false,
    createContent: (close) => [
      createDomElement('h2', { textContent: cropperToolbarTitle }),
      canvas,
      slider,
      createButtonRow(
        createTextButton(texts.cancel, () => close()),
        createTextButton(texts.ok, () => readFrame(close)),
      ),
    ],
  });
}

const clamp = (value: number, minimum: number, maximum: number) => Math.max(minimum, Math.min(value, maximum));
