import {
  AVAILABILITY_STATUS_BUSY,
  AVAILABILITY_STATUS_FREE,
  AVAILABILITY_STATUS_SOON,
  AVAILABILITY_STATUS_UNAVAILABLE,
  type AvailabilityStatus,
} from './roomAvailability';

/**
 * Colours of the room display. They don't depend on the theme, so that users recognize a status by its colour. The
 * contrast between `text` and `light` is only sufficient for large texts.
 */
export const statusColors: Record<AvailabilityStatus, { light: string; dark: string; text: string }> = {
  [AVAILABILITY_STATUS_FREE]: { light: '#00994D', dark: '#00321A', text: '#ffffff' },
  [AVAILABILITY_STATUS_SOON]: { light: '#F5A623', dark: '#65440E', text: '#000000' },
  [AVAILABILITY_STATUS_BUSY]: { light: '#E7043C', dark: '#5E0218', text: '#ffffff' },
  [AVAILABILITY_STATUS_UNAVAILABLE]: { light: '#E6E6E6', dark: '#5E5E5E', text: '#5E5E5E' },
};
