/**
 * Returns a function that delays a change until the current press has ended. Use it when a field loses the focus
 * because the user presses a button: showing a validation error at once would move or disable that button before it
 * receives the click.
 */
export type UseRunAfterPress = () => (change: () => void) => void;
