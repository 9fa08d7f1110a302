/**
 * Identifies a screen by its name and parameters, so that the id is the same when the user opens it again. Missing
 * parameters count as empty ones, because `setParams` replaces them.
 */
export const getScreenId = ({ name, params = {} }: { name?: string; params?: object } = {}): string =>
  `${name} ${JSON.stringify(params, (_, value) => value?.id ?? value)}`;
