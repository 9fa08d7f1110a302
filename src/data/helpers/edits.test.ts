import { getEdits } from './edits';

test('only what was edited is saved: also a text that was emptied, and a photo that is gone', () => {
  const opened = { title: 'Pier', link: 'pier.example.com', imageKey: 'photo', media: [{ key: 'a' }], wifiSSID: '' };
  const edited: Partial<typeof opened> = { ...opened, link: '', imageKey: undefined, media: [{ key: 'a' }] };
  const edits = getEdits(edited, opened);
  expect(Object.keys(edits)).toEqual(['link', 'imageKey']);
  expect({ ...opened, wifiSSID: 'Changed by others', ...edits }).toEqual({ ...edited, wifiSSID: 'Changed by others' });
});
