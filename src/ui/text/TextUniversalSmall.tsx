import { TextWrapper, type TextWrapperProps } from '@/ui/sections/TextWrapper';
import { TextUniversalSubhead } from './TextUniversalSubhead';

export interface TextUniversalSmallProps extends TextWrapperProps {
  styleColor?: string;
}

/** Row with a paragraph. */
export function TextUniversalSmall({ children, styleColor, ...props }: TextUniversalSmallProps) {
  return (
    <TextWrapper {...props}>
      <TextUniversalSubhead styleColor={styleColor}>{children}</TextUniversalSubhead>
    </TextWrapper>
  );
}
