import { render, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import { FAB } from './FAB';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test('a floating button shows its actions when tapped, and hides them after the user has chosen one', async () => {
  const calls: string[] = [];
  const actions = [
    { icon: 'event', label: 'Create Event', onPress: () => calls.push('event') },
    { icon: 'local-offer', label: 'Create Benefit', onPress: () => calls.push('benefit'), isDisabled: true },
  ] as const;
  render(<FAB label="Create" icon="add" actions={actions} />);
  const main = (expanded: boolean) => screen.getByRole('button', { name: 'Create', expanded });
  expect(screen.getAllByRole('button')).toHaveLength(1);

  await tap('Create', { expanded: false });
  await tap('Create Benefit', { disabled: true });
  expect(main(true)).toBeOnTheScreen();
  await tap('Create Event');
  expect(main(false)).toBeOnTheScreen();
  expect(calls).toEqual(['event']);
});
