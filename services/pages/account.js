import { localize } from './languages.js';
import { dropRecord, endSession, facts, keepConfiguration, openRecord, showBrand } from './portal.js';

const prefix = 'oidc.';
const find = (selector) => document.querySelector(selector);

// The server only shows this page to somebody who is signed in: that is whom the record must name.
dropRecord(prefix);
const user = openRecord(prefix);
keepConfiguration('bridge_config');

showBrand(facts.workspace);
find('[data-title]').textContent = facts.title;
find('[data-name]').textContent = user.profile.name;
find('#sign-out').addEventListener('click', () => {
  dropRecord(prefix);
  endSession(user);
});
localize(document.documentElement);
