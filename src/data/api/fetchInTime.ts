/** Fetches and reads an answer, or fails once the time is up: a connection that stalls would never end by itself. */
export async function fetchInTime<Answer>(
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
