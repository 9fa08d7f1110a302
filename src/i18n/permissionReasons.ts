/** By this name `npm run messages` finds the texts. That of `react-intl` would take seconds to load for each build. */
const defineMessages = <Messages>(messages: Messages) => messages;

/** What iPhones say below the question whether the app may use something, by the names in the app's settings. */
export const permissionReasons = defineMessages({
  NSCalendarsUsageDescription: {
    id: 'permission-calendar',
    defaultMessage: 'This lets you add your bookings and events to your calendar.',
  },
  NSCameraUsageDescription: {
    id: 'permission-camera',
    defaultMessage: 'This lets you take photos and videos for your profile, posts, and chats.',
  },
  NSLocationWhenInUseUsageDescription: {
    id: 'permission-location',
    defaultMessage: 'Your location is needed to unlock doors that open only when you are nearby.',
  },
  NSMicrophoneUsageDescription: {
    id: 'permission-microphone',
    defaultMessage: 'This lets you record videos with sound.',
  },
  // Nothing asks for them; the App Store wants a reason wherever a package could.
  NSMotionUsageDescription: { id: 'permission-motion', defaultMessage: 'The app does not use your motion data.' },
  NSPhotoLibraryUsageDescription: {
    id: 'permission-photos',
    defaultMessage: 'This lets you choose photos and videos for your profile, posts, and chats.',
  },
});
