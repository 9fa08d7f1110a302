/** People who may open the same doors, in the SALTO KS access service. */
export interface SaltoksAccessGroup {
  id: string;
  title: string;
}
