import { fireEvent, render, screen } from '@testing-library/react-native';
import { FAB } from './FAB';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test('a group opens its actions, and closes after one that can be used', () => {
  const calls: string[] = [];
  const actions = [
    { icon: 'event', label: 'Create Event', onPress: () => calls.push('event') },
    { icon: 'local-offer', label: 'Create Benefit', onPress: () => calls.push('benefit'), isDisabled: true },
  ] as const;
  render(<FAB label="Create" icon="add" actions={actions} />);
  const main = (expanded: boolean) => screen.getByRole('button', { name: 'Create', expanded });
  expect(screen.getAllByRole('button')).toHaveLength(1);

  fireEvent.press(main(false));
  fireEvent.press(screen.getByRole('button', { name: 'Create Benefit' }));
  expect(main(true)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Create Event' }));
  expect(main(false)).toBeOnTheScreen();
  expect(calls).toEqual(['event']);
});
