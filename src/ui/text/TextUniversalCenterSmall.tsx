import { StyleSheet } from 'react-native';
import { TextWrapper, type TextWrapperProps } from '@/ui/sections/TextWrapper';
import { TextUniversalSubhead } from './TextUniversalSubhead';

export interface TextUniversalCenterSmallProps extends TextWrapperProps {
  selectable?: boolean;
  styleColor?: string;
}

export function TextUniversalCenterSmall({
  children,
  selectable,
  styleColor,
  ...props
}: TextUniversalCenterSmallProps) {
  return (
    <TextWrapper {...props}>
      <TextUniversalSubhead selectable={selectable} styleColor={styleColor} style={styles.text}>
        {children}
      </TextUniversalSubhead>
    </TextWrapper>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
});
