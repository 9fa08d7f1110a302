import { applyEdits, createEdits } from './edits';

test('saves only edited fields, including emptied texts and removed photos', () => {
  const opened: Partial<Record<string, unknown>> = {
    title: 'Pier',
    link: 'pier.example.com',
    imageKey: 'photo',
    media: [{ key: 'a' }],
    wifiSSID: '',
  };
  const edited = { ...opened, calendar: null, title: 'Pier ', link: '', imageKey: undefined, media: [{ key: 'a' }] };
  const edits = createEdits(edited, opened);
  expect(Object.keys(edits)).toEqual(['link', 'imageKey']);
  expect({ ...opened, wifiSSID: 'Changed by others', ...applyEdits(opened, edits) }).toEqual({
    ...opened,
    link: '',
    imageKey: undefined,
    wifiSSID: 'Changed by others',
  });
});

test('merges edits of a list with those of other users', () => {
  const [parking, locker, mail, chair] = [
    { id: 'parking', title: 'Parking', amount: 50 },
    { id: 'locker', title: 'Locker', amount: 10 },
    { id: 'mail', title: 'Mail', amount: 20 },
    { id: 'chair', title: 'Chair', amount: 7 },
  ];
  const [phone, lamp] = [
    { id: 'phone', title: 'Phone', amount: 5 },
    { id: 'lamp', title: 'Lamp', amount: 3 },
  ];
  const opened = { addons: [parking, locker, mail, chair], closedDays: ['12-24', '12-25'], media: [{ key: 'pier' }] };
  const edits = createEdits(
    {
      addons: [{ ...parking, amount: 60 }, locker, chair, phone],
      closedDays: ['12-25', '12-31'],
      media: [{ key: 'bar' }],
    },
    opened,
  );
  const byOthers = {
    addons: [{ ...parking, taxRate: 20 }, mail, { ...chair, amount: 8 }, lamp],
    closedDays: ['12-24', '12-25', '12-26'],
    media: [{ key: 'pier' }, { key: 'roof' }],
  };
  expect(applyEdits(byOthers, edits)).toEqual({
    addons: [{ ...parking, amount: 60, taxRate: 20 }, { ...chair, amount: 8 }, phone, lamp],
    closedDays: ['12-25', '12-31', '12-26'],
    media: [{ key: 'bar' }, { key: 'roof' }],
  });
  expect(createEdits(opened, { ...opened, media: [{ key: 'pier' }] })).toEqual({});
  // The new price is for parking. Another user has replaced that by a garage.
  const garage = { ...byOthers, addons: [{ ...parking, title: 'Garage', amount: 250 }, locker] };
  expect(() => applyEdits(garage, edits)).toThrow(expect.objectContaining({ type: 'EXCEPTION_CHANGED_MEANWHILE' }));
});
