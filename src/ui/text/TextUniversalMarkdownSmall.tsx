import { TextWrapper, type TextWrapperProps } from '@/ui/sections/TextWrapper';
import { TextMarkdown } from './TextMarkdown';
import { TextUniversalSubhead } from './TextUniversalSubhead';
import { ViewOverflowHidden } from './ViewOverflowHidden';

/** Row with a Markdown text. */
export function TextUniversalMarkdownSmall({ children, ...props }: TextWrapperProps & { children?: string }) {
  return (
    <TextWrapper {...props}>
      <ViewOverflowHidden>
        <TextMarkdown Text={TextUniversalSubhead}>{children}</TextMarkdown>
      </ViewOverflowHidden>
    </TextWrapper>
  );
}
