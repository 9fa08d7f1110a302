import { showProgress } from '@/platform/dialogs';
import { chooseFiles } from '@/platform/dom/chooseFiles';
import { createDomElement } from '@/platform/dom/createDomElement';
import { drawImageOnCanvas } from './drawImageOnCanvas.web';
import { openCropDialog } from './openCropDialog.web';
import { PhotoError } from './PhotoError';
import type { ImageSelected, PhotoOptions, Photos } from './types';

const JPEG_QUALITY = 0.8;

/** Opens the camera on phones. Desktop browsers ignore `capture` and open the file picker. */
export const takePhoto: Photos['takePhoto'] = async (options) =>
  readFilesWithProgress(await chooseFiles({ accept: getAcceptedTypes(options), capture: 'environment' }), options);

export const choosePhotos: Photos['choosePhotos'] = async ({ multiple = false, ...options }) =>
  readFilesWithProgress(await chooseFiles({ accept: getAcceptedTypes(options), multiple }), options);

const getAcceptedTypes = ({ mediaType }: PhotoOptions) => (mediaType === 'photo' ? 'image/*' : 'image/*,video/*');

/** Blocks the page while it reads the files, because otherwise the user could submit a form that still lacks them. */
async function readFilesWithProgress(files: File[], options: PhotoOptions): Promise<ImageSelected[]> {
  if (files.length === 0) return [];
  const reading = readFilesInOrder(files, options);
  // The cropper already blocks the page.
  return options.cropping ? reading : ((await showProgress(reading)) ?? []);
}

async function readFilesInOrder(files: File[], options: PhotoOptions): Promise<ImageSelected[]> {
  const picked: ImageSelected[] = [];
  for (const file of files) {
    const media = await (file.type.startsWith('video/') ? readVideo(file) : readImage(file, options));
    if (media) picked.push(media);
  }
  return picked;
}

async function readImage(file: File, options: PhotoOptions): Promise<ImageSelected | undefined> {
  const decoding = createImageBitmap(file).catch(() => {
    throw new PhotoError('invalidImage');
  });
  const picture = await (options.cropping ? showProgress(decoding) : decoding);
  if (!picture) return undefined;
  const read = (canvas: HTMLCanvasElement) => saveCanvasAsImage(canvas, `${file.name.replace(/\.\w+$/, '')}.jpg`);
  try {
    return await (options.cropping ? openCropDialog(picture, options, read) : read(scaleDown(picture, options)));
  } finally {
    picture.close();
  }
}

async function saveCanvasAsImage(canvas: HTMLCanvasElement, name: string): Promise<ImageSelected> {
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', JPEG_QUALITY));
  if (!content) throw new PhotoError('invalidImage');
  return {
    base64: await convertToDataUrl(content),
    file: createLocalFile(content, name),
    width: canvas.width,
    height: canvas.height,
  };
}

function scaleDown(picture: ImageBitmap, { imageMaxWidth = Infinity, imageMaxHeight = Infinity }: PhotoOptions) {
  const scale = Math.min(1, imageMaxWidth / picture.width, imageMaxHeight / picture.height);
  const canvas = createDomElement('canvas', {
    width: Math.round(picture.width * scale),
    height: Math.round(picture.height * scale),
  });
  drawImageOnCanvas(canvas, picture, { left: 0, top: 0, width: picture.width, height: picture.height });
  return canvas;
}

function readVideo(file: File): Promise<ImageSelected> {
  const described = createLocalFile(file, file.name);
  return new Promise((resolve, reject) => {
    const video = createDomElement('video', {
      onloadedmetadata: () => resolve({ file: described, width: video.videoWidth, height: video.videoHeight }),
      onerror: () => reject(new PhotoError('invalidImage')),
    });
    video.src = described.uri;
  });
}

const createLocalFile = (content: Blob, name: string) => ({
  name,
  size: content.size,
  type: content.type,
  uri: URL.createObjectURL(content),
});

function convertToDataUrl(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}
