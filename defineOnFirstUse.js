/**
 * A phone has all code of the app in one bundle, which defines every module as it starts, though the first page needs few
 * of them. With this serializer, those that only an `import()` leads to are defined together when the first of them is
 * asked for: for a module that it doesn't know, Metro's runtime calls what was registered.
 */
module.exports = (serialize) => (entry, scripts, graph, options) => {
  if (options.dev || graph.transformOptions.platform === 'web') return serialize(entry, scripts, graph, options);

  const modules = new Map(graph.dependencies);
  const atStart = new Set([entry]);
  for (const path of atStart)
    for (const { absolutePath, data } of modules.get(path).dependencies.values())
      if (modules.has(absolutePath) && !data.data.asyncType) atStart.add(absolutePath);

  // Source maps know nothing of what is put before a module: an image comes first, which has no lines to find in them.
  const isImage = (path) => modules.get(path).output.some(({ type }) => type === 'js/module/asset');
  const later = [...modules.keys()].filter((path) => !atStart.has(path)).sort((a, b) => isImage(b) - isImage(a));

  const changeCode = (path, change) => {
    const module = modules.get(path);
    const output = module.output.map((each) => ({ ...each, data: { ...each.data, code: change(each.data.code) } }));
    modules.set(path, { ...module, output });
  };
  const beginning = '__registerSegment(0, () => defineOthers(), []); function defineOthers() {';
  changeCode(later[0], (code) => beginning + code);
  changeCode(later.at(-1), (code) => `${code}}`);

  // The modules of a bundle stand in the order of their ids.
  const ids = new Map([...atStart, ...later].map((path, id) => [path, id]));
  const createModuleId = (path) => ids.get(path) ?? ids.set(path, ids.size).get(path);
  return serialize(entry, scripts, { ...graph, dependencies: modules }, { ...options, createModuleId });
};
