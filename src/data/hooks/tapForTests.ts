import { fireEvent, screen } from '@testing-library/react-native';
import type { AccessibilityState, Role } from 'react-native';
import { waitForResponses } from '@/data/api/lateResponsesForTests';

/**
 * Taps what has this name, as people do: once it is there and can be pressed. By the end, the app has taken all answers
 * that came of it. With `disabled`, it taps what can't be pressed.
 */
export async function tap(
  name: string | RegExp,
  { role = 'button', ...state }: AccessibilityState & { role?: Role } = {},
) {
  fireEvent.press(await screen.findByRole(role, { name, disabled: false, ...state }));
  await waitForResponses();
}
