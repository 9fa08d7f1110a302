export const isImageMime = (type: string | undefined): boolean => /image\/./.test(type ?? '');
export const isVideoMime = (type: string | undefined): boolean => /video\/./.test(type ?? '');

const units = ['B', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** Formats a file size, such as "1.5 KB". */
export function getBytes(count: number): string {
  if (!count) return '0 B';
  const unit = Math.floor(Math.log(count) / Math.log(1024));
  return `${Number((count / 1024 ** unit).toFixed(2))} ${units[unit]}`;
}

/** Formats a file size for chats, rounded down to a whole number. */
export function formatSize(size: number): string {
  if (size < 1024) return `${size} B`;
  return size < 1024 ** 2 ? `${Math.trunc(size / 1024)} KB` : `${Math.trunc(size / 1024 ** 2)} MB`;
}

/** Removes slashes, control characters and leading dots, which could change the folder or hide the file. */
export function getSafeFileName(name: string): string {
  return name.replace(/[/\\\p{Cc}]/gu, '').replace(/^\.+/, '');
}
