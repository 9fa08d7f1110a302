import { Children, isValidElement, type ReactNode } from 'react';

/** Returns the text of a React node, including that of nested elements such as links. */
export const getPlainText = (text: ReactNode): string =>
  Children.toArray(text)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? getPlainText(part.props.children) : String(part)))
    .join('');
