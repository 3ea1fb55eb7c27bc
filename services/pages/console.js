import { showAlerts } from './consoleAlerts.js';
import { showInbox, showPeople } from './consoleLists.js';
import { localize, translate } from './languages.js';
import { dropRecord, endSession, facts, keepConfiguration, onSubmit, openRecord, request } from './portal.js';

const prefix = 'oidc-';
const find = (selector) => document.querySelector(selector);

const show = (template, parent = document.body) => {
  const shown = [...parent.children].filter(({ tagName }) => !['TEMPLATE', 'SCRIPT'].includes(tagName));
  shown.forEach((element) => element.remove());
  parent.append(document.getElementById(template).content.cloneNode(true));
  localize(parent);
  document.querySelectorAll('[data-workspace]').forEach((place) => (place.textContent = facts.workspace));
};

const showSignIn = () => {
  show('signed-out');
  onSubmit(find('#sign-in'), async ({ username, password }) => {
    await request(`${facts.identity}/api/v1/Authenticate`, {
      method: 'POST',
      body: {
        Username: username,
        Password: password,
        RememberLogin: false,
        ReturnUrl: `/connect/authorize/callback?client_id=account-portal&namespace=${facts.workspace}`,
      },
    });
    location.reload();
  });
};

/** A token that the server no longer knows: it was started anew, or the person has signed out elsewhere. */
const leave = () => {
  dropRecord(prefix);
  showSignIn();
};

const showFile = (id, token) => {
  show('file', find('#content'));
  const file = `/services/Prod/vaultel/api/Files/${encodeURIComponent(id)}`;
  const button = find('.halvern-vaultel-download-file__button');
  const fail = ({ message, status }) => {
    if (status === 401) return leave();
    find('.fault').textContent = message;
    find('.fault').hidden = false;
  };
  const name = request(`${file}/metadata`, { token }).then(({ data }) => data.name);
  name.then((text) => (find('[data-name]').textContent = text), fail);
  // The phone listens to the same button and fetches the file itself.
  if (window.ReactNativeWebView) return;
  name.catch(() => button.remove());
  button.addEventListener('click', async () => {
    const reply = await fetch(file, { headers: { Authorization: `Bearer ${token}` } });
    if (!reply.ok) return fail({ message: translate('This did not work.'), status: reply.status });
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await reply.blob());
    link.download = await name;
    link.click();
  });
};

const absent =
  /^\/+(alerts\/scenario-library|incident-management|contacts\/groups|schedules|subscriptions|configure|settings|support-training)/;

const lists = [
  ['inbox', showInbox, '/alerts/inbox'],
  ['people', showPeople, '/contacts'],
  ['alerts', showAlerts, '/'],
];

const showArea = (user) => {
  const path = location.pathname;
  const file = /\/vaultel\/file\/([^/]+)/.exec(path)?.[1];
  const area = absent.exec(path)?.[1];
  if (file) showFile(decodeURIComponent(file), user.access_token);
  else if (path.startsWith('/reports')) show('reports', find('#content'));
  else if (area) {
    show('absent', find('#content'));
    const name = area.split('/').at(-1).replaceAll('-', ' ');
    find('[data-name]').textContent = translate(name.charAt(0).toUpperCase() + name.slice(1));
  } else {
    const [name, fill] = lists.find(([, , start]) => path.startsWith(start));
    show(name, find('#content'));
    fill(user.access_token, leave);
  }
};

const showConsole = (user) => {
  show('signed-in');
  find('[data-person]').textContent = user.profile.name;
  find('#sign-out').addEventListener('click', () => {
    dropRecord(prefix);
    endSession(user);
  });
  const links = [...document.querySelectorAll('.halvern-sidebar a')].reverse();
  links.find(({ pathname }) => location.pathname.startsWith(pathname)).setAttribute('aria-current', 'page');
  showArea(user);
};

keepConfiguration('halvern_config');
const user = openRecord(prefix);
if (user) showConsole(user);
else showSignIn();
