/**
 * The way to a service outside the app, whose code is loaded with the first call. A service without settings in the
 * build is never started. Calls follow one another, don't wait, and never fail: nobody who uses the app would miss one.
 */
export function outsideService<Client>(start: (() => Promise<Client>) | undefined) {
  let client: Promise<Client> | undefined;

  return async (work: (client: Client) => unknown): Promise<void> => {
    if (!start) return;
    client ??= start();
    try {
      await work(await client);
    } catch {
      // As promised above.
    }
  };
}
