/** Fetches with a timeout, which includes reading the body: a stalled connection would hang forever. */
export async function fetchWithTimeout<Result>(
  url: string,
  options: RequestInit,
  timeLimit: number,
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeLimit);
  try {
    return await read(await fetch(url, { credentials: 'include', signal: controller.signal, ...options }));
  } finally {
    clearTimeout(timer);
  }
}
