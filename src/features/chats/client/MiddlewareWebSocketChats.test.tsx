import { act, render } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { MINUTE } from '@/data/dates/durations';
import { createStore } from '@/data/store/createStore';
import { MiddlewareWebSocketChats } from './MiddlewareWebSocketChats';

const mockConnect = jest.fn();
jest.mock('./getWebSocketChats', () => ({ getWebSocketChats: () => ({ connect: mockConnect, stop: () => {} }) }));

test('reconnects when the app resumes after several minutes in the background', () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  render(
    <Provider store={createStore()}>
      <MiddlewareWebSocketChats>{null}</MiddlewareWebSocketChats>
    </Provider>,
  );
  const change = (state: AppStateStatus) => act(() => jest.mocked(AppState.addEventListener).mock.lastCall?.[1](state));
  const leaveFor = (milliseconds: number) => {
    change('background');
    jest.setSystemTime(Date.now() + milliseconds);
    change('active');
    return mockConnect.mock.calls.length;
  };
  expect([leaveFor(1000), leaveFor(10 * MINUTE), leaveFor(1000)]).toEqual([1, 2, 2]);
});
