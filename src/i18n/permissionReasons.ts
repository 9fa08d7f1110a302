/**
 * Named like react-intl's function, so that `npm run messages` finds the texts. Importing react-intl would add seconds
 * to each build.
 */
const defineMessages = <Messages>(messages: Messages) => messages;

/** Texts of iOS permission dialogs, by key of `Info.plist`. */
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
  // The app never requests this permission, but the App Store requires a text if any package could request it.
  NSMotionUsageDescription: { id: 'permission-motion', defaultMessage: 'The app does not use your motion data.' },
  NSPhotoLibraryUsageDescription: {
    id: 'permission-photos',
    defaultMessage: 'This lets you choose photos and videos for your profile, posts, and chats.',
  },
});
