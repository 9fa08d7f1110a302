import type { Area } from '../../api';
import { filterHistory, sortByDate } from '../../history';
import { answerPage } from '../../paging';
import { presentBenefitApplication } from './present';

export const calls: Area = ({ get }) => {
  get('/benefits/v1.0/applications', (call) => {
    const applications = filterHistory(call, call.data.benefitApplications, ({ userRef }) => userRef);
    const sorted = sortByDate(applications, ({ createDate }) => createDate);
    return answerPage('benefitApplications', sorted, call.query, (each) => presentBenefitApplication(call, each));
  });
};
