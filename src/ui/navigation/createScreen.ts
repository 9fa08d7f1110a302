import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement, type FunctionComponent } from 'react';
import { lazyWithRetry } from '../lazyWithRetry';
import type { PagePattern, PathParameters } from './pages';
import { screenOptionsSettings } from './screenOptions';

/** What a page draws from: the parameters of its path, and the filters that it reads from a link's query. */
export interface PageProps<Pattern extends PagePattern, Filter extends string = never> {
  route: { params: PathParameters<Pattern> & Partial<Record<Filter, string>> };
}

/** What a modal screen draws from: the parameters that `navigate` hands over. */
export interface ModalProps<Parameters extends object | undefined = undefined> {
  route: { params: Parameters };
}

/** A line of a feature's `routes.ts`. */
export interface ScreenDefinition<Props = ModalProps<object | undefined>> {
  component: FunctionComponent<Props>;
  options: NativeStackNavigationOptions;
  /** Loads the code before the screen is shown. */
  load?: () => Promise<unknown>;
}

/** A screen whose code is loaded when it is first shown. */
export function createScreen<Props>(
  // "void" keeps the type checker from reading the screen's body, which may open this very screen again.
  load: () => Promise<{ default: (props: Props) => void }>,
  options: NativeStackNavigationOptions = screenOptionsSettings,
): ScreenDefinition<Props> {
  return { component: lazyWithRetry(load as () => Promise<{ default: FunctionComponent<Props> }>), options, load };
}

/** The same for a screen that serves several pages, and is told by their lines what differs. */
export const createScreenWithProps = <Props extends object, Difference extends Partial<Props>>(
  load: () => Promise<{ default: (props: Props) => void }>,
  difference: Difference,
): ScreenDefinition<Omit<Props, keyof Difference>> =>
  createScreen(async () => {
    const component = (await load()).default as FunctionComponent<object>;
    return { default: (props: object) => createElement(component, { ...props, ...difference }) };
  });

/** The parameters that each of the modal screens takes, by their names. */
export type ParametersOf<Screens> = {
  [Name in keyof Screens]: Screens[Name] extends ScreenDefinition<infer Props>
    ? Props extends ModalProps<infer Parameters>
      ? Parameters
      : undefined
    : never;
};
