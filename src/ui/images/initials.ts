const initialsColors = ['#EE675C', '#4ECDE6', '#FF63B8', '#5BB974', '#AF5CF7', '#FCC934'].map(
  (styleBackgroundColor) => ({
    styleBackgroundColor,
  }),
);

/** Returns the background colour of a placeholder. A name always has the same colour. */
export function getBackgroundColor({ label = '' }: { label?: string }) {
  const code = label === '' ? 0 : label.charCodeAt(0);
  return initialsColors[code % initialsColors.length] as (typeof initialsColors)[number];
}

/** Returns the first letter or emoji of a name, without brackets or quotation marks before it. */
export function getFirstLetterToUpper(text: string): string {
  const [first = ''] = text.replace(/[\p{P}\p{Sc}\p{Sk}\p{Sm}\s]/gu, '');
  return first.toUpperCase();
}
