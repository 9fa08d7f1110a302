import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { IsIndentedContext } from '@/ui/rows/IsIndentedContext';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { CardViewAndroid } from './CardViewAndroid';
import { SectionFooterDefault } from './SectionFooterDefault';
import { SectionFooterError } from './SectionFooterError';
import { SectionHeader } from './SectionHeader';
import { SectionLoadingWithHeight } from './SectionLoadingWithHeight';
import { SECTION_GROUP_CARD_PADDING_HORIZONTAL, SECTION_GROUP_PADDING_HORIZONTAL } from './sectionPaddings';

export interface SectionGroupProps {
  header?: ReactNode;
  headerIsLarge?: boolean;
  /** Whether a tap on the title expands and collapses the section. It starts collapsed. */
  isCollapsible?: boolean;
  /** Renders the rows on a card. */
  isCardView?: boolean;
  isMarginHorizontalSmall?: boolean;
  /** Shows a spinner above the rows. */
  isLoading?: boolean;
  children?: ReactNode;
  footer?: ReactNode;
  footerError?: ReactNode;
  footerWarning?: ReactNode;
  hideMarginBottom?: boolean;
  /** Aligns the content with rows that have a left icon. */
  isIndented?: boolean;
}

/** Section of a page with a title, rows and footers. */
export function SectionGroup({
  header,
  headerIsLarge,
  isCollapsible = false,
  isCardView = false,
  isMarginHorizontalSmall = false,
  isLoading = false,
  children,
  footer,
  footerError,
  footerWarning,
  hideMarginBottom = false,
  isIndented = true,
}: SectionGroupProps) {
  const theme = useThemeNative();
  const [isCollapsed, setCollapsed] = useState(isCollapsible);

  const cardPadding = SECTION_GROUP_CARD_PADDING_HORIZONTAL / (isMarginHorizontalSmall ? 2 : 1);
  const padding = {
    paddingHorizontal: isCardView ? cardPadding : SECTION_GROUP_PADDING_HORIZONTAL,
    paddingTop: header ? 0 : 4,
    paddingBottom: hideMarginBottom ? 4 : 16,
  };
  const rows = (isLoading || children) && (
    <>
      {isLoading && <SectionLoadingWithHeight />}
      {children}
    </>
  );

  return (
    <IsIndentedContext value={isIndented}>
      <View style={padding}>
        {header && (
          <SectionHeader
            label={header}
            headerIsLarge={headerIsLarge}
            {...(isCollapsible && {
              onTap: () => setCollapsed(!isCollapsed),
              isExpanded: !isCollapsed,
              buttonRight: (
                <View style={styles.expandIcon}>
                  <MaterialIcon
                    name={isCollapsed ? 'expand-less' : 'expand-more'}
                    size={ACTION_ICON_SIZE_ANDROID}
                    color={theme.onBackground}
                  />
                </View>
              ),
            })}
          />
        )}
        {!isCollapsed && rows && (isCardView ? <CardViewAndroid style={styles.card}>{rows}</CardViewAndroid> : rows)}
        {!isCollapsed && (footer || footerError || footerWarning) && (
          <View style={styles.footers}>
            {footer && <SectionFooterDefault>{footer}</SectionFooterDefault>}
            {footerError && <SectionFooterError>{footerError}</SectionFooterError>}
            {footerWarning && <SectionFooterError styleColor={theme.warningText}>{footerWarning}</SectionFooterError>}
          </View>
        )}
      </View>
    </IsIndentedContext>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  footers: { marginTop: 4 },
  expandIcon: { padding: 8 },
});
