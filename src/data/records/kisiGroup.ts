/** An access group of Kisi: users who can open the same doors. */
export interface KisiGroup {
  id: number;
  name: string;
}
