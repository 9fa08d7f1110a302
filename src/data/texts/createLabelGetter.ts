import type { IntlShape, MessageDescriptor } from 'react-intl';

/** Creates a function that returns the translated label of a stored value, or undefined if it has none. */
export const createLabelGetter =
  <Value extends string>(texts: Partial<Record<Value, MessageDescriptor>>) =>
  (intl: IntlShape, value: string | undefined): string | undefined => {
    const text: MessageDescriptor | undefined = texts[value as Value];
    return text && intl.formatMessage(text);
  };
