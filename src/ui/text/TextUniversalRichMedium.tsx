import { TextWrapper, type TextWrapperProps } from '@/ui/sections/TextWrapper';
import { TextRich } from './TextRich';
import { TextUniversalSubhead } from './TextUniversalSubhead';
import { ViewOverflowHidden } from './ViewOverflowHidden';

/** Row with plain text and tappable links, such as a user's "about" text. */
export function TextUniversalRichMedium({ children, ...props }: TextWrapperProps & { children?: string }) {
  return (
    <TextWrapper {...props}>
      <ViewOverflowHidden>
        <TextRich Text={TextUniversalSubhead}>{children}</TextRich>
      </ViewOverflowHidden>
    </TextWrapper>
  );
}
