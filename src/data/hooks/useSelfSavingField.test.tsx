import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { Text, TextInput } from 'react-native';
import { connectSession } from '@/data/api/session';
import { tap } from '@/data/hooks/tapForTests';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showAlert } from '@/platform/dialogs';
import { useSelfSavingField } from './useSelfSavingField';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

/** Every save waits until the test ends it. */
const saves: { text: string; opened: string; sent: string[]; end: (error?: Error) => Promise<void> }[] = [];

function Notes({ isResetByFailure = false, shown = 'old' }) {
  const [stored, setStored] = useState(shown);
  const { isValid, textError, onChange, ...field } = useSelfSavingField({
    record: { id: expect.getState().currentTestName ?? '', notes: stored },
    name: 'notes',
    isResetByFailure,
    check: (text) => text !== 'bad',
    textError: 'Type something good.',
    save: ({ opened, edited: { notes: text }, sent }) =>
      new Promise<void>((resolve, reject) => {
        const end = (error?: Error) =>
          act(async () => {
            if (!error) setStored(text);
            error ? reject(error) : resolve();
          });
        saves.push({ text, opened: opened.notes, sent: sent.map(({ notes }) => notes), end });
      }),
  });
  return (
    <>
      <TextInput {...field} testID="notes" placeholder={isValid ? 'fine' : 'wrong'} onChangeText={onChange} />
      <Text role="button" onPress={() => setStored('from elsewhere')}>
        Change
      </Text>
    </>
  );
}

const renderNotes = (props = {}) =>
  render(<Notes {...props} />, { wrapper: ({ children }) => <IntlProvider locale="en">{children}</IntlProvider> });
const field = () => screen.getByTestId('notes');
const type = (text: string) => fireEvent.changeText(field(), text);
const leave = () => fireEvent(field(), 'blur');
const getTexts = () => saves.map(({ text }) => text);

beforeEach(() => {
  saves.length = 0;
  jest.mocked(showAlert).mockClear();
});

test('a field follows the store until somebody types, and once that is saved', async () => {
  renderNotes();
  await tap('Change');
  expect(field().props.value).toBe('from elsewhere');
  leave();
  type('slip');
  type('from elsewhere');
  leave();
  expect(getTexts()).toEqual([]);

  type('mine');
  await tap('Change');
  expect(field().props.value).toBe('mine');
  leave();
  await saves[0]?.end();
  await tap('Change');
  expect(field().props.value).toBe('from elsewhere');
});

test('saves run one after the other, the latest text last', async () => {
  renderNotes();
  for (const text of ['a', 'ab', 'abc']) {
    type(text);
    leave();
  }
  expect(getTexts()).toEqual(['a']);
  await saves[0]?.end();
  expect(getTexts()).toEqual(['a', 'abc']);

  // Back to what is stored still has to overtake what is on its way.
  type('a');
  leave();
  await saves[1]?.end();
  expect(getTexts()).toEqual(['a', 'abc', 'a']);
});

test('leaving the page saves what was typed, once', async () => {
  const { unmount } = renderNotes();
  type('last words');
  leave();
  unmount();
  expect(getTexts()).toEqual(['last words']);

  renderNotes();
  type('more');
  screen.unmount();
  expect(getTexts()).toEqual(['last words', 'more']);
});

test('what is wrong or refused stays in the field, and is not dropped without a word', async () => {
  renderNotes();
  type('bad');
  leave();
  expect(field().props.placeholder).toBe('wrong');
  type('good');
  expect(field().props.placeholder).toBe('fine');
  leave();
  await saves[0]?.end(new Error());
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(field().props.value).toBe('good');
  leave();
  expect(getTexts()).toEqual(['good', 'good']);

  type('bad');
  screen.unmount();
  expect(getTexts()).toEqual(['good', 'good']);
  expect(showAlert).toHaveBeenLastCalledWith(expect.objectContaining({ text: 'Type something good.' }));
});

test('a wrong text goes without a word when the page stays and only its field is taken away', () => {
  render(<Notes />, {
    wrapper: ({ children }) => (
      <NavigationContext.Provider value={{ isFocused: () => true } as never}>
        <IntlProvider locale="en">{children}</IntlProvider>
      </NavigationContext.Provider>
    ),
  });
  type('bad');
  leave();
  screen.unmount();
  expect(showAlert).not.toHaveBeenCalled();
});

test('a field that a refusal resets sends nothing again', async () => {
  renderNotes({ isResetByFailure: true });
  type('refused');
  leave();
  await saves[0]?.end(new Error());
  expect(field().props.value).toBe('old');
  leave();
  screen.unmount();
  expect(getTexts()).toEqual(['refused']);
});

test('a text that could not be saved is there again when its page is', async () => {
  renderNotes();
  type('long thoughts');
  screen.unmount();
  await saves[0]?.end(new Error());
  expect(showAlert).toHaveBeenCalledTimes(1);

  renderNotes();
  expect(field().props.value).toBe('long thoughts');
  screen.unmount();
  await saves[1]?.end();
  renderNotes();
  expect(field().props.value).toBe('old');
});

test('what the server has refused is not sent again by a page that closes, unless its writer has gone on', async () => {
  const refusal = Object.assign(new Error(), { status: 403 });
  renderNotes();
  type('mine');
  leave();
  await saves[0]?.end(refusal);
  screen.unmount();
  renderNotes();
  expect(field().props.value).toBe('mine');
  leave();
  type('mine, too');
  await saves[1]?.end(refusal);
  screen.unmount();
  expect(getTexts()).toEqual(['mine', 'mine', 'mine, too']);
});

test('what others have written since somebody began stays, also long after', async () => {
  renderNotes();
  type('mine');
  await tap('Change');
  screen.unmount();
  await saves[0]?.end(new Error());

  renderNotes();
  screen.unmount();
  const texts = { opened: { notes: 'theirs' }, edited: { notes: 'theirs\nmine' } };
  await saves[1]?.end(Object.assign(new Error(), { type: 'EXCEPTION_TEXT_CHANGED_MEANWHILE', ...texts }));
  expect(saves.map(({ opened, text }) => [opened, text])).toEqual([
    ['old', 'mine'],
    ['old', 'mine'],
    ['theirs', 'theirs\nmine'],
  ]);
  await saves[2]?.end();
  expect(showAlert).toHaveBeenLastCalledWith({
    text: 'Someone else has changed the same text. It has both versions now.',
  });
});

test('a text that arrived though its answer got lost is not taken for what others have written', async () => {
  renderNotes();
  type('a');
  leave();
  await saves[0]?.end(new TypeError('Network request failed'));
  type('ab');
  leave();
  expect(saves[1]).toMatchObject({ opened: 'old', text: 'ab', sent: ['a'] });
  await saves[1]?.end();
  type('abc');
  leave();
  expect(saves[2]).toMatchObject({ opened: 'ab', text: 'abc', sent: [] });
});

test('who takes back a text that may have arrived is heard, too', async () => {
  renderNotes();
  type('a slip');
  leave();
  await saves[0]?.end(new TypeError('Network request failed'));
  type('old');
  leave();
  expect(saves[1]).toMatchObject({ opened: 'old', text: 'old', sent: ['a slip'] });
  await saves[1]?.end();
  type('slip');
  type('old');
  leave();
  expect(saves).toHaveLength(2);
});

test('who types on while a text is saved goes on from that', async () => {
  renderNotes();
  type('a');
  leave();
  type('ab');
  leave();
  await saves[0]?.end();
  expect(saves[1]).toMatchObject({ opened: 'a', text: 'ab' });
  await saves[1]?.end();
  type('abc');
  leave();
  expect(saves[2]).toMatchObject({ opened: 'ab', text: 'abc' });
});

test.each([
  ['typed again', 'mine'],
  ['continued', 'mine, and more'],
])('a text that shows before it is saved, and never arrives, is still there when it is %s', async (_, text) => {
  renderNotes();
  type('mine');
  screen.unmount();
  renderNotes({ shown: 'mine' });
  type('min');
  type(text);
  await saves[0]?.end(new TypeError('Network request failed'));
  leave();
  expect(saves[1]).toMatchObject({ opened: 'old', text, sent: ['mine'] });
});

test('whoever is back before their text is saved sees what others make of it, and sends nothing again', async () => {
  renderNotes();
  type('mine');
  screen.unmount();
  renderNotes({ shown: 'mine' });
  await saves[0]?.end();
  await tap('Change');
  expect(field().props.value).toBe('from elsewhere');
  screen.unmount();
  expect(getTexts()).toEqual(['mine']);
});

test('a text whose writer had to sign in again is there for them alone', async () => {
  const store = createStore();
  connectSession(store);
  const signIn = (userRef: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));
  const open = (userRef: string) => {
    signIn(userRef);
    renderNotes();
    return field().props.value;
  };
  open('ann');
  type('between us');
  store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
  screen.unmount();
  await saves[0]?.end(new Error());
  expect(open('bob')).toBe('old');
  screen.unmount();
  expect(open('ann')).toBe('between us');
});
