import { hasMembershipRoleBenefitsAccess } from '@/data/access/access';
import { EXCEPTION_BENEFIT_ALREADY_APPLIED, EXCEPTION_BENEFIT_NOT_FOUND } from '@/data/api/exceptions';
import { BADGE_TYPE_BENEFIT } from '@/data/records/badge';
import {
  BENEFIT_ALLOWANCE_TYPE_ONCE,
  BENEFIT_ALLOWANCE_TYPES,
  BENEFIT_APPLICATION_TYPE_BY_EMAIL,
  BENEFIT_APPLY_BUTTON_TYPES,
  type Benefit,
} from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import { NOTIFICATION_TYPE_APPLICATION_CREATED } from '@/data/records/notification';
import { assertAllowed, getMembership, isAdministrator } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { addCatalogRoutes } from '../../catalogs';
import { isOneOf, isSingleLineText } from '../../fields';
import { filterHistory } from '../../history';
import { sendConfirmationEmail } from '../../mails';
import { notifyAdministrators } from '../../notifications';
import { paginate } from '../../paging';
import { findRecord, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { serializeBenefitApplication } from './serialize';

export const addRoutes: AddAreaRoutes = (api) => {
  const { get, post } = api;

  const { findVisible } = addCatalogRoutes<Benefit>(api, {
    path: '/benefits/v1.0',
    categoriesPath: '/benefits/v1.0/categories',
    name: 'benefit',
    getItems: ({ benefits }) => benefits,
    getCategories: ({ benefitCategories }) => benefitCategories,
    notFoundType: EXCEPTION_BENEFIT_NOT_FOUND,
    hasFeatureAccess: hasMembershipRoleBenefitsAccess,
    validators: {
      subtitle: isSingleLineText,
      allowanceType: isOneOf(BENEFIT_ALLOWANCE_TYPES),
      applyButtonType: isOneOf(BENEFIT_APPLY_BUTTON_TYPES),
    },
    badgeType: BADGE_TYPE_BENEFIT,
  });

  post('/benefits/v1.0/:benefitId/apply', (call) => {
    const { benefitApplications } = call.data;
    const { userRef } = call.viewer;
    const benefit = findVisible(call, call.parameters.benefitId);
    assertAllowed(benefit.applicationType === BENEFIT_APPLICATION_TYPE_BY_EMAIL);
    const isUsed = benefitApplications.some((each) => each.benefitRef === benefit.id && each.userRef === userRef);
    if (isUsed && benefit.allowanceType === BENEFIT_ALLOWANCE_TYPE_ONCE)
      throw new RequestError(EXCEPTION_BENEFIT_ALREADY_APPLIED, 'You have had it already.');

    const { organizationRef } = benefit;
    const numbers = benefitApplications.flatMap((each) =>
      each.organizationRef === organizationRef ? each.number : [],
    );
    const membershipId = getMembership(call, organizationRef)?.id;
    const application = { id: createId() };
    benefitApplications.push({
      ...application,
      number: Math.max(0, ...numbers) + 1,
      benefitRef: benefit.id,
      benefit: { title: benefit.title, coverUrl: benefit.coverUrl },
      userRef,
      membershipRef: membershipId === undefined ? undefined : String(membershipId),
      organizationRef,
      comment: parseString(parseObject(call.body.userBenefitApplication).comment),
      createDate: new Date().toISOString(),
    });
    notifyAdministrators(call, organizationRef, NOTIFICATION_TYPE_APPLICATION_CREATED, { application, benefit });
    const text = benefit.templateEmail || 'The benefit application is successfully submitted.';
    sendConfirmationEmail(call.data, userRef, benefit, text);
  });

  const present = (call: Call) => (application: BenefitApplication) => serializeBenefitApplication(call, application);

  get('/benefits/v1.0/applications', (call) => {
    const applications = filterHistory(call, call.data.benefitApplications, ({ userRef }) => userRef);
    return paginate('benefitApplications', applications, call.query, ({ createDate }) => createDate, present(call));
  });

  get('/benefits/v1.0/applications/:applicationId', (call) => {
    const { data, parameters, viewer } = call;
    const application = findRecord(data.benefitApplications, parameters.applicationId, EXCEPTION_BENEFIT_NOT_FOUND);
    assertAllowed(application.userRef === viewer.userRef || isAdministrator(call, application.organizationRef));
    return { benefitApplication: present(call)(application) };
  });

  get('/benefits/v1.0/:benefitId/applications/:userId', (call) => {
    const { benefitId, userId } = call.parameters;
    const benefit = findRecord(call.data.benefits, benefitId, EXCEPTION_BENEFIT_NOT_FOUND);
    assertAllowed(userId === call.viewer.userRef || isAdministrator(call, benefit.organizationRef));
    const applications = call.data.benefitApplications.filter(
      ({ benefitRef, userRef }) => benefitRef === benefit.id && userRef === userId,
    );
    return { benefitApplications: applications.map(present(call)) };
  });
};
