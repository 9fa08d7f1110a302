import type { PaymentReport } from '@/data/records/paymentReport';
import { defineAction } from '../defineAction';

export const PAYMENT_REPORTED = defineAction<{ report: PaymentReport }>('PAYMENT_REPORTED');
