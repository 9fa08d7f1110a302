import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { createStore } from '@/data/store/createStore';
import { usePostForm } from './usePostForm';

jest.mock('@/ui/navigation/useCloseScreen', () => ({ useCloseScreen: () => () => undefined }));

test('sends the attachments unchanged when only the text of a post is edited', async () => {
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  );
  const send = jest.fn(async (_: { opened?: object; edited: object }) => ({}));
  const stored = { text: 'Helo', attachments: { media: [{ key: 'k1', url: 'https://example.com/1' }] } };
  const options = { organizationRef: 'pier', stored, send, onSent: () => undefined, onLost: () => undefined };
  const { result } = renderHook(() => usePostForm(options), { wrapper });
  act(() => result.current.form.setValues({ text: 'Hello' }));
  await act(() => result.current.submit.submit());
  const [[{ opened, edited }] = [{}]] = send.mock.calls;
  expect(edited).toEqual({ ...opened, text: 'Hello' });
});
