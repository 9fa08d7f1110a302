export interface BenefitCategory {
  id: string;
  organizationRef: string;
  title: string;
  createDate?: string;
}
