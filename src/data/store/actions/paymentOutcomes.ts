import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import { defineAction } from '../defineAction';

export const PAYMENT_OUTCOME_REPORTED = defineAction<{ report: ReportedPaymentOutcome }>('PAYMENT_OUTCOME_REPORTED');
