const initialsColors = ['#EE675C', '#4ECDE6', '#FF63B8', '#5BB974', '#AF5CF7', '#FCC934'].map(
  (styleBackgroundColor) => ({
    styleBackgroundColor,
  }),
);

/** The same name always has the same colour. */
export function getBackgroundColor({ label = '' }: { label?: string }) {
  const code = label === '' ? 0 : label.charCodeAt(0);
  return initialsColors[code % initialsColors.length] as (typeof initialsColors)[number];
}

/** The initial of a name, whatever brackets or quotation marks the name begins with; it may be an emoji. */
export function getFirstLetterToUpper(text: string): string {
  const [first = ''] = text.replace(/[\p{P}\p{Sc}\p{Sk}\p{Sm}\s]/gu, '');
  return first.toUpperCase();
}
