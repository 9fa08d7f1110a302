/** By this name `npm run messages` finds the texts. That of `react-intl` would take seconds to load for each build. */
const defineMessages = <Messages>(messages: Messages) => messages;

/** What iPhones say below the question whether the app may use something, by the names in the app's settings. */
export const permissionReasons = defineMessages({
  NSCalendarsUsageDescription: {
    id: 'permission-calendar',
    defaultMessage: 'Your bookings and events can be added to your calendar.',
  },
  NSCameraUsageDescription: {
    id: 'permission-camera',
    defaultMessage: 'Photos and videos that you take can be shown in your profile, your posts and chats.',
  },
  NSLocationWhenInUseUsageDescription: {
    id: 'permission-location',
    defaultMessage: 'Some doors open only when you are near them.',
  },
  NSMicrophoneUsageDescription: {
    id: 'permission-microphone',
    defaultMessage: 'Videos that you take are recorded with sound.',
  },
  // Nothing asks for them; the App Store wants a reason wherever a package could.
  NSMotionUsageDescription: { id: 'permission-motion', defaultMessage: 'Your movements are not recorded.' },
  NSPhotoLibraryUsageDescription: {
    id: 'permission-photos',
    defaultMessage: 'Photos that you choose can be shown in your profile, your posts and chats.',
  },
});
