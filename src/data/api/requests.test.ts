import { post } from './requests';

test('texts are sent without the blanks around them, and passwords as they were typed', () => {
  const sent = { option: { title: ' Parking ' }, tags: ['a ', 'b'], password: ' open sesame ', wifiPassword: 'tide ' };
  expect(JSON.parse(post('/anything', sent).options?.body ?? '')).toEqual({
    ...sent,
    option: { title: 'Parking' },
    tags: ['a', 'b'],
  });
});
