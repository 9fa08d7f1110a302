import { Children, isValidElement, type ReactNode } from 'react';

/** What a text says that may have elements in it, such as links. */
export const getPlainText = (text: ReactNode): string =>
  Children.toArray(text)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? getPlainText(part.props.children) : String(part)))
    .join('');
