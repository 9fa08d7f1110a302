/** Words or ids that stand side by side. */
export const list = (words: string) => words.trim().split(/\s+/);
