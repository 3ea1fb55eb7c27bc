import { translate } from './languages.js';

/** What the server says about this page and its person. */
export const facts = JSON.parse(document.getElementById('facts').textContent);

/** Each brand has its pictures and colours; organisations of all names use Halvern. */
export const showBrand = (workspace) => {
  const brand = ['ardenix', 'farovia'].includes(workspace) ? workspace : 'halvern';
  document.documentElement.dataset.brand = brand;
  document.querySelectorAll('[data-logo]').forEach((picture) => {
    picture.src = `/pages/${brand}${picture.dataset.logo}.png`;
  });
};

const userKey = (prefix) => `${prefix}user.${location.origin}`;
const read = (key) => JSON.parse(localStorage.getItem(key) ?? 'null');

/**
 * The signed-in person as the phone looks for it in the page's storage. What the page has kept comes first:
 * another portal of this browser may have signed somebody else in since.
 */
export const openRecord = (prefix) => {
  const key = userKey(prefix);
  const user = read(key) ?? facts.user;
  if (user) localStorage.setItem(key, JSON.stringify(user));
  return user;
};

/** What the person is still writing. */
export const draftKey = 'draft';

export const dropRecord = (prefix) => {
  localStorage.removeItem(userKey(prefix));
  localStorage.removeItem(draftKey);
};

export const keepConfiguration = (name) =>
  localStorage.setItem(`${name}.${location.origin}`, JSON.stringify({ Authority: facts.authority }));

/** Longer than the server keeps a question for news. */
const longestMs = 30000;

/** Throws the server's message when it refuses. */
export const request = async (path, { method = 'GET', body, token } = {}) => {
  const reply = await fetch(path, {
    method,
    signal: AbortSignal.timeout(longestMs),
    headers: {
      'Content-Type': 'application/json',
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
    },
    body: body && JSON.stringify(body),
  });
  const answer = await reply.json().catch(() => ({}));
  if (!reply.ok)
    throw Object.assign(
      new Error((answer.message && translate(answer.message)) ?? translate('This did not work.')),
      { status: reply.status },
    );
  return answer;
};

/** Runs a form's action with its fields; a failure is shown in the form. */
export const onSubmit = (form, action) =>
  form.addEventListener('submit', async (event) => {
    event.preventDefault();
    const fault = form.querySelector('.fault');
    const button = form.querySelector('button.primary');
    fault.hidden = true;
    button.disabled = true;
    try {
      await action(Object.fromEntries(new FormData(form)));
    } catch (error) {
      // A server's refusal has a status; all else comes from the network.
      fault.textContent = error.status ? error.message : translate('This did not work.');
      fault.hidden = false;
    } finally {
      button.disabled = false;
    }
  });

export const endSession = (user) => {
  const members = new URLSearchParams({
    id_token_hint: user.id_token,
    post_logout_redirect_uri: location.href,
  });
  location.href = `${facts.authority}/connect/endsession?${members}`;
};
