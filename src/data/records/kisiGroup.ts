/** People who may open the same doors, in the Kisi access service. */
export interface KisiGroup {
  id: number;
  name: string;
}
