import { fireEvent, screen } from '@testing-library/react-native';
import type { AccessibilityState, Role } from 'react-native';
import { waitForResponses } from '@/data/api/lateResponsesForTests';

/**
 * Taps the element with this accessible name. Waits until it exists and is enabled, and afterwards until the app has
 * processed all responses. With `disabled`, taps a disabled element.
 */
export async function tap(
  name: string | RegExp,
  { role = 'button', ...state }: AccessibilityState & { role?: Role } = {},
) {
  fireEvent.press(await screen.findByRole(role, { name, disabled: false, ...state }));
  await waitForResponses();
}
