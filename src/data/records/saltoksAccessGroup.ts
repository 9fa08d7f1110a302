/** An access group of SALTO KS: users who can open the same doors. */
export interface SaltoksAccessGroup {
  id: string;
  title: string;
}
