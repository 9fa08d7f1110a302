export interface TabItem<Value extends string = string> {
  title: string;
  value: Value;
  /** Number of new items in the tab. */
  badge?: number;
}
