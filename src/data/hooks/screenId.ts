/** Names a screen by what it is about: it is the same one when it opens again. */
export const getScreenId = ({ name, params }: { name?: string; params?: object } = {}): string =>
  `${name} ${JSON.stringify(params, (_, value) => value?.id ?? value)}`;
