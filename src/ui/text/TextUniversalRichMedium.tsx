import { TextWrapper, type TextWrapperProps } from '@/ui/sections/TextWrapper';
import { TextRich } from './TextRich';
import { TextUniversalSubhead } from './TextUniversalSubhead';
import { ViewOverflowHidden } from './ViewOverflowHidden';

/** What a user wrote about themselves, as a row of a page. */
export function TextUniversalRichMedium({ children, ...props }: TextWrapperProps & { children?: string }) {
  return (
    <TextWrapper {...props}>
      <ViewOverflowHidden>
        <TextRich Text={TextUniversalSubhead}>{children}</TextRich>
      </ViewOverflowHidden>
    </TextWrapper>
  );
}
