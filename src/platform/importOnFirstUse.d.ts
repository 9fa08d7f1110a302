/** For the first `import()`s of `load`. */
export function importTexts<Texts>(load: () => Promise<Texts>): Promise<Texts>;
