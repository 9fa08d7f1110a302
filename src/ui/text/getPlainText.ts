import { Children, type ReactNode } from 'react';

/** What a text with elements in it says without them. */
export const getPlainText = (text: ReactNode): string =>
  Children.toArray(text)
    .filter((part) => typeof part === 'string')
    .join('');
