/** Words or ids that stand side by side. */
export const splitWords = (words: string) => words.trim().split(/\s+/);
