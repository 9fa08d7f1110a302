import type { FastifyInstance } from 'fastify';
import { ADMIN_ROLE_TYPE, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Account } from '../areas/users/data';
import type { Data, Mail } from '../data/data';
import { html, writePage } from './html';

/** The mails that the server would have sent, and whom a newcomer can sign in as. */
export function addOutbox(server: FastifyInstance, data: Data) {
  server.get('/outbox', (_request, reply) =>
    reply.type('text/html').send(
      writePage(
        'Outbox',
        html`
          <p>Mails of this server stay here. Ask for a code in the app, and it shows up within a few seconds.</p>
          ${data.mails.map(writeMail)}
          <h2>People you can sign in as</h2>
          ${data.accounts
            .filter(({ email }) => email)
            .slice(0, 12)
            .map((account) => writeAccount(data, account))}
          <p><small>Any other address opens a new account.</small></p>`,
        { refreshSeconds: 5 },
      ),
    ),
  );
}

const writeMail = ({ to, subject, text, date, code, link }: Mail) => html`
  <article>
    <small>${new Date(date).toLocaleTimeString('en')} to ${to}</small>
    <strong>${subject}</strong>
    ${code !== undefined && html`<div class="code">${code}</div>`}
    <p>${text}</p>
    ${link !== undefined && html`<a href="${link}">Sign in by this link</a>`}
  </article>`;

function writeAccount(data: Data, { userRef, email, user }: Account) {
  const memberships = data.memberships.filter((each) => each.type === 'member' && each.userRef === userRef);
  const places = memberships.map(({ organizationRef, roleType, companyPermission }) => {
    const role =
      roleType === ADMIN_ROLE_TYPE
        ? 'administrator'
        : companyPermission === USER_COMPANY_MANAGER
          ? 'company manager'
          : 'member';
    return `${role} at ${data.organizations.find(({ id }) => id === organizationRef)?.title}`;
  });
  return html`
    <article>
      <strong>${email}</strong>
      <small>${user.name} ${user.surname}: ${places.join(', ') || 'without a location'}</small>
    </article>`;
}
