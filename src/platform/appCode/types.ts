/** The browser fetches the code of a screen when it first shows. On a phone all of it is installed. */
export interface AppCodeService {
  /**
   * Why code could not be loaded: the server or its file can't be reached, only the page that the server has by now can
   * load it, or the code itself has failed.
   */
  explainMissingCode(error: unknown): Promise<'unreachable' | 'replaced' | 'broken'>;
}
