export interface ProductCategory {
  id: string;
  organizationRef: string;
  title: string;
  createDate?: string;
}
