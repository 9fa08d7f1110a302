import { path } from './path';
import { get } from './requests';

test('encodes each value as one segment of the path', () => {
  expect(path`/rooms/v1.0/${'a/../b?c#d%'}/bookings/${7}`).toBe('/rooms/v1.0/a%2F..%2Fb%3Fc%23d%25/bookings/7');
  for (const value of ['', '.', '..', undefined as unknown as string])
    expect(() => path`/rooms/v1.0/${value}`).toThrow(expect.objectContaining({ status: 404 }));
});

test('omits undefined filters, and keeps a query string unchanged', () => {
  expect(get('/rooms/v1.0', { organizationRef: 'a&b=c', userRef: undefined, 'startDate[lt]': 0 }).path).toBe(
    '/rooms/v1.0?organizationRef=a%26b%3Dc&startDate%5Blt%5D=0',
  );
  expect(get('/rooms/v1.0', {}).path).toBe('/rooms/v1.0');
  expect(get('/rooms/v1.0', 'after=%2Fx+y&order=startDate:desc').path).toBe(
    '/rooms/v1.0?after=%2Fx+y&order=startDate:desc',
  );
});
