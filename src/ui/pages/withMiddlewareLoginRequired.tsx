import type { ComponentType } from 'react';
import { MiddlewareLoginRequired } from './MiddlewareLoginRequired';

/** For screens that make sense only for a signed-in user. */
export function withMiddlewareLoginRequired<Props extends object>(Screen: ComponentType<Props>) {
  return function WithMiddlewareLoginRequired(props: Props) {
    return (
      <MiddlewareLoginRequired>
        <Screen {...props} />
      </MiddlewareLoginRequired>
    );
  };
}
