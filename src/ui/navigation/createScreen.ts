import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement, type FunctionComponent } from 'react';
import { lazyWithRetry } from '../lazyWithRetry';
import type { PagePattern, PathParameters } from './pages';
import { screenOptionsSettings } from './screenOptions';

/** Props of a page: the parameters of its path, and the query parameters that it reads. */
export interface PageProps<Pattern extends PagePattern, Filter extends string = never> {
  route: { params: PathParameters<Pattern> & Partial<Record<Filter, string>> };
}

/** Props of a modal screen: the parameters that are passed to `navigate`. */
export interface ModalProps<Parameters extends object | undefined = undefined> {
  route: { params: Parameters };
}

/** An entry in the `routes.ts` of a feature. */
export interface ScreenDefinition<Props = ModalProps<object | undefined>> {
  component: FunctionComponent<Props>;
  options: NativeStackNavigationOptions;
  /** Loads the code before the screen is shown. */
  load?: () => Promise<unknown>;
}

/** Creates a screen whose code is loaded when it first opens. */
export function createScreen<Props>(
  // `void` avoids circular types: the return type would be inferred from the screen, which may navigate to itself.
  load: () => Promise<{ default: (props: Props) => void }>,
  options: NativeStackNavigationOptions = screenOptionsSettings,
): ScreenDefinition<Props> {
  return { component: lazyWithRetry(load as () => Promise<{ default: FunctionComponent<Props> }>), options, load };
}

/** Like `createScreen`, for a component that serves several pages with different props. */
export const createScreenWithProps = <Props extends object, FixedProps extends Partial<Props>>(
  load: () => Promise<{ default: (props: Props) => void }>,
  fixedProps: FixedProps,
): ScreenDefinition<Omit<Props, keyof FixedProps>> =>
  createScreen(async () => {
    const component = (await load()).default as FunctionComponent<object>;
    return { default: (props: object) => createElement(component, { ...props, ...fixedProps }) };
  });

/** Parameters of the modal screens by screen name. */
export type ParametersOf<Screens> = {
  [Name in keyof Screens]: Screens[Name] extends ScreenDefinition<infer Props>
    ? Props extends ModalProps<infer Parameters>
      ? Parameters
      : undefined
    : never;
};
