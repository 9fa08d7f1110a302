/**
 * Lazy loading of code. Browsers fetch the code of a screen when it is opened for the first time. On phones, all code
 * is installed.
 */
export interface CodeLoading {
  /**
   * Returns why code could not be loaded: the server is "unreachable", the build was "replaced" by a newer one, so that
   * only reloading the page helps, or the code itself is "broken".
   */
  classifyChunkLoadError(error: unknown): Promise<'unreachable' | 'replaced' | 'broken'>;
}
