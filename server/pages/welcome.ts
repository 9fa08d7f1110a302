import type { FastifyInstance } from 'fastify';
import { startSession } from '../accounts';
import { setSessionCookie } from '../api';
import type { Data, Mail } from '../data/data';
import { getUserRef, type Person } from '../data/people';
import { isSignInLink } from '../mails';
import { html, renderDocument } from './html';

/** One user for each role. */
const people: [Person, string][] = [
  ['ben', 'Member'],
  ['anna', 'Administrator'],
  ['daniel', 'Company manager'],
  ['clara', 'Not a member yet'],
];

const locationPath = '/suite/organizations/harbor-pier';
const suggestedPages: { person: Person; path: string; title: string; text: string }[] = [
  {
    person: 'ben',
    path: `${locationPath}/rooms`,
    title: 'Book a room',
    text: 'Tap an available time and choose how to pay.',
  },
  {
    person: 'ben',
    path: `${locationPath}/access`,
    title: 'Unlock a door',
    text: "Some of them won't open for Ben.",
  },
  {
    person: 'anna',
    path: `${locationPath}/settings/rooms`,
    title: 'Manage rooms',
    text: 'As Anna, add a room or change a price: tap “⋮” next to a room, then “Edit”.',
  },
];

/**
 * The start page of the mock server: the app at phone size, test users, things to try, and the emails that the server
 * would have sent.
 */
export function addWelcomePages(server: FastifyInstance, data: Data, appAddress: string) {
  server.get('/welcome', (_request, reply) =>
    reply.type('text/html').send(
      renderDocument(
        data.network.title,
        html`
          <div class="phone"><iframe name="phone" src="${appAddress}/" title="The app"></iframe></div>
          <main>
            <h1>${data.network.title}</h1>
            <p>Try an app for shared workspaces with sample data. Nothing you do here costs money. The app comes in nine languages and follows the language of your browser.</p>
            <h2>Log in as</h2>
            <ul class="people">${people.map(([person, role]) => renderPerson(data, person, role))}</ul>
            <h2>Three things to try</h2>
            <ol>${suggestedPages.map(
              ({ person, path, title, text }) => html`
                <li><a href="/welcome/${person}?${new URLSearchParams({ path }).toString()}" target="phone">
                  <span><strong>${title}</strong>${text}</span>
                </a></li>`,
            )}</ol>
            <h2>Emails</h2>
            <div id="mails">${renderMails(data.mails)}</div>
          </main>
          <script>${script}</script>`,
        style,
      ),
    ),
  );

  server.get('/welcome/mails', (_request, reply) => reply.type('text/html').send(renderMails(data.mails).text));

  server.get<{ Params: { id: string } }>('/welcome/files/:id', async (request, reply) => {
    const files = data.mails.flatMap((mail) => mail.files ?? []);
    const { content, type } = (await files.find(({ id }) => id === request.params.id)?.write()) ?? {};
    return type ? reply.type(type).send(content) : reply.callNotFound();
  });

  server.get<{ Params: { person: string }; Querystring: { path?: string } }>('/welcome/:person', (request, reply) => {
    const { path = '/suite/organizations' } = request.query;
    const userRef = getUserRef(request.params.person as Person);
    if (!data.accounts.some((account) => account.userRef === userRef) || !path.startsWith('/suite/'))
      return reply.callNotFound();
    setSessionCookie(reply, startSession(data, userRef));
    return reply.redirect(appAddress + path);
  });
}

function renderPerson({ accounts }: Data, person: Person, role: string) {
  const { name, photoUrl } = accounts.find(({ userRef }) => userRef === getUserRef(person))?.user ?? {};
  return html`
    <li><a href="/welcome/${person}" target="phone">
      <img src="${photoUrl ?? ''}" alt="" width="44" height="44"><span><strong>${name}</strong>${role}</span>
    </a></li>`;
}

const renderMails = (mails: Mail[]) =>
  mails.length === 0
    ? html`<p>Log in to the app with any email address, and the email with your code will show up here.</p>`
    : html`${mails.map(
        ({ to, subject, text, date, code, files = [], link }) => html`
          <article>
            <small>To ${to}, ${new Date(date).toLocaleTimeString('en', { timeStyle: 'short' })}</small>
            <strong>${subject}</strong>
            ${code !== undefined && html`<div class="code">${code}</div>`}
            <p>${text}</p>
            ${link !== undefined && html`<a href="${link}" target="phone">${isSignInLink(link) ? 'Log in with this link' : 'Open the link'}</a>`}
            ${files.map(({ id, name }) => html`<a href="/welcome/files/${id}" target="_blank">${name}</a> `)}
          </article>`,
      )}`;

/**
 * Reloads the emails every second. On narrow screens, removes the phone frame, so that links to the app open in a new
 * tab.
 */
const script = html`
  if (matchMedia('(max-width: 60rem)').matches) document.querySelector('.phone').remove();
  const list = document.getElementById('mails');
  setInterval(async () => {
    const latest = list.cloneNode();
    latest.innerHTML = await fetch('/welcome/mails').then((response) => response.text(), () => list.innerHTML);
    if (latest.isEqualNode(list)) return;
    list.replaceChildren(...latest.childNodes);
    list.firstElementChild.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
  }, 1000);
`;

const style = html`
  body { max-width: none; padding: 0; display: grid; gap: 0 5rem; min-height: 100dvh; align-items: start; justify-content: center }
  main { max-width: 32rem; padding: 3rem 1.5rem }
  h1 { font-size: 2.25rem; letter-spacing: -.025em; margin: 0 }
  h2 { font-size: 1.125rem; margin: 2rem 0 .75rem }
  .phone { position: sticky; top: 0; height: 100dvh; display: grid; place-items: center }
  iframe { width: 390px; height: min(844px, 100dvh - 4rem); border: 12px solid light-dark(#101418, #29333b); border-radius: 52px; background: #101418; box-shadow: 0 2rem 5rem -1rem rgb(0 40 60 / .35), 0 0 0 2px var(--line) }
  ul, ol { list-style: none; padding: 0; margin: 0; display: grid; gap: .75rem }
  .people { grid-template-columns: repeat(auto-fit, minmax(11rem, 1fr)) }
  li a { display: flex; gap: .875rem; align-items: center; height: 100%; box-sizing: border-box; padding: .75rem 1rem; border-radius: 18px; background: var(--card); border: 1px solid var(--line); color: var(--soft); text-decoration: none; line-height: 1.4; transition: border-color .15s, transform .15s }
  li a:hover { border-color: var(--accent); transform: translateY(-1px) }
  li strong { display: block; color: var(--text) }
  li img { border-radius: 50% }
  article { border-radius: 18px; padding: 1rem 1.25rem; margin: 0 0 .75rem; scroll-margin: 1.5rem }
  @media (min-width: 60rem) { body { padding-left: 1.5rem; grid-template-columns: auto minmax(0, 32rem) } main { padding-inline: 0 1.5rem } }
`;
