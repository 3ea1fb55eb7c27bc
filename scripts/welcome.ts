/** What a person needs to try the application. The last line says that everything is up. */
export const welcome = (port: number): string => {
  const link = (host: string) => `http://${host}.alerts.localhost:${port}`;
  return `
The application, one link for each brand, and who can sign in:
  Halvern   ${link('halvern.phone')}   gets an organisation's alerts
            workspace acme, ann@acme.test or +1 555 010 0101; user name ann opens protected files
            workspace globex in either region, kim@globex.test (three accounts)
  Ardenix   ${link('ardenix.phone')}   follows what happens in communities
            user name mia, or register
  Farovia   ${link('farovia.phone')}   travels: events, reports on countries, trips
            invitation code TRAVEL1, user name leo, or register
The sender's console:
  Halvern   ${link('acme.console')}    sends the alerts that Ann gets
            user name sam

The verification code is always 123456, passwords are Password1!

ready ${link('halvern.phone')}`;
};
