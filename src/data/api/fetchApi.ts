import { urlApi } from './addresses';

export interface RequestOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  headers?: Record<string, string>;
  body?: string;
  credentials?: RequestCredentials;
}

/** The only road to the server's API. The session cookie travels with every request. */
export function fetchApi(path: string, options: RequestOptions = {}): Promise<Response> {
  return fetch(urlApi + path, { credentials: 'include', ...options });
}
