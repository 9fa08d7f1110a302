import { createDomElement } from './createDomElement';

/** Opens the browser's file picker. Returns an empty array if the user cancels. */
export function chooseFiles(properties: Partial<HTMLInputElement>): Promise<File[]> {
  return new Promise((resolve) => {
    const input = createDomElement('input', {
      type: 'file',
      ...properties,
      onchange: () => resolve([...(input.files ?? [])]),
      oncancel: () => resolve([]),
    });
    input.click();
  });
}
