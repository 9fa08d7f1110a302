import { post } from './requests';

test('trims all strings in a request body except passwords', () => {
  const sent = { option: { title: ' Parking ' }, tags: ['a ', 'b'], password: ' open sesame ', wifiPassword: 'tide ' };
  expect(JSON.parse(post('/anything', sent).options?.body ?? '')).toEqual({
    ...sent,
    option: { title: 'Parking' },
    tags: ['a', 'b'],
  });
});
