/**
 * Creates a function that calls a third-party SDK, which is loaded on the first call. Does nothing if the build has no
 * settings for the SDK. Errors are ignored, because users don't miss analytics.
 */
export function createLazyClient<Client>(loadSdk: (() => Promise<Client>) | undefined) {
  let client: Promise<Client> | undefined;

  return async (work: (client: Client) => unknown): Promise<void> => {
    if (!loadSdk) return;
    client ??= loadSdk();
    try {
      await work(await client);
    } catch {
      // Ignored, see above.
    }
  };
}
