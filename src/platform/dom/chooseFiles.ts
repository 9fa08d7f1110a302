import { element } from './element';

/** Opens the browser's own dialog; gives nothing when the user changes their mind. */
export function chooseFiles(properties: Partial<HTMLInputElement>): Promise<File[]> {
  return new Promise((resolve) => {
    const input = element('input', {
      type: 'file',
      ...properties,
      onchange: () => resolve([...(input.files ?? [])]),
      oncancel: () => resolve([]),
    });
    input.click();
  });
}
