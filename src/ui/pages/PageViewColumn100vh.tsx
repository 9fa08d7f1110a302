/** Outer container of pages with a date bar. */
export { PageBodySafeAreaViewColumn as PageViewColumn100vh } from './PageBodySafeAreaViewColumn';
