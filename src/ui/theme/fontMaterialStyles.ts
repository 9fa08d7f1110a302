import { Platform, StyleSheet, type TextStyle } from 'react-native';

const regularFont: TextStyle = Platform.select({
  android: { fontFamily: 'sans-serif' },
  default: { fontWeight: '400' },
});
/**
 * Android has the medium weight as a font family. In browsers, most system fonts of Linux and Windows lack weight 500
 * and would show regular text, so use semibold.
 */
export const mediumFont: TextStyle = Platform.select({
  android: { fontFamily: 'sans-serif-medium' },
  web: { fontWeight: '600' },
  default: { fontWeight: '500' },
});

/** Type scale of Material Design. Text colours come from the theme instead. */
export const fontMaterialStyles = StyleSheet.create({
  textAppearanceDisplayMedium: { ...regularFont, fontSize: 45, lineHeight: 52, letterSpacing: 0 },
  textAppearanceHeadlineLarge: { ...regularFont, fontSize: 32, lineHeight: 40, letterSpacing: 0 },
  textAppearanceHeadlineSmall: { ...regularFont, fontSize: 24, lineHeight: 32, letterSpacing: 0 },
  textAppearanceTitleLarge: { ...regularFont, fontSize: 22, lineHeight: 28, letterSpacing: 0 },
  textAppearanceTitleMedium: { ...mediumFont, fontSize: 16, lineHeight: 24, letterSpacing: 0.15 },
  textAppearanceTitleSmall: { ...mediumFont, fontSize: 14, lineHeight: 20, letterSpacing: 0.15 },
  textAppearanceLabelLarge: { ...mediumFont, fontSize: 14, lineHeight: 20, letterSpacing: 0.15 },
  textAppearanceLabelSmall: { ...regularFont, fontSize: 11, lineHeight: 16, letterSpacing: 0.5 },
  textAppearanceBodyLarge: { ...regularFont, fontSize: 16, lineHeight: 24, letterSpacing: 0.15 },
  textAppearanceBodyMedium: { ...regularFont, fontSize: 14, lineHeight: 20, letterSpacing: 0.25 },
  textAppearanceBodySmall: { ...regularFont, fontSize: 12, lineHeight: 16, letterSpacing: 0.4 },
});
