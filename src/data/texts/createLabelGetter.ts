import type { IntlShape, MessageDescriptor } from 'react-intl';

/** Gives the text that a table has for a stored value, or nothing. */
export const createLabelGetter =
  <Value extends string>(texts: Partial<Record<Value, MessageDescriptor>>) =>
  (intl: IntlShape, value: string | undefined): string | undefined => {
    const text: MessageDescriptor | undefined = texts[value as Value];
    return text && intl.formatMessage(text);
  };
