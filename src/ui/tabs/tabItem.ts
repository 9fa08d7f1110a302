export interface TabItem<Value extends string = string> {
  title: string;
  value: Value;
  /** How many things wait there. */
  badge?: number;
}
