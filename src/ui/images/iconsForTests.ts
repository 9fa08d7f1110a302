/** In tests the icon font is there from the start, so that no icon draws itself again after the test has ended. */
jest.mock('expo-font', () => ({ ...jest.requireActual<object>('expo-font'), isLoaded: () => true }));
