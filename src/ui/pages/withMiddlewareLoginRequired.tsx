import type { ComponentType } from 'react';
import { MiddlewareLoginRequired } from './MiddlewareLoginRequired';

/** Higher-order component for screens that need a signed-in user. */
export function withMiddlewareLoginRequired<Props extends object>(Screen: ComponentType<Props>) {
  return function WithMiddlewareLoginRequired(props: Props) {
    return (
      <MiddlewareLoginRequired>
        <Screen {...props} />
      </MiddlewareLoginRequired>
    );
  };
}
