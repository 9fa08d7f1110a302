/** Fetches with a timeout, which includes reading the body: a stalled connection would hang forever. */
export async function fetchWithTimeout<Answer>(
  url: string,
  options: RequestInit,
  timeLimit: number,
  read: (response: Response) => Promise<Answer>,
): Promise<Answer> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeLimit);
  try {
    return await read(await fetch(url, { credentials: 'include', signal: controller.signal, ...options }));
  } finally {
    clearTimeout(timer);
  }
}
