/** The browser fetches the code of a screen when it first shows. On a phone all of it is installed. */
export interface AppCodeService {
  /**
   * Why code could not be loaded: the server or its file can't be reached, the server has another build of the app by
   * now, or the code itself has failed.
   */
  explainMissingCode(error: unknown): Promise<'unreachable' | 'replaced' | 'broken'>;
}
