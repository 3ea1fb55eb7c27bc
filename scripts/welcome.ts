/** What a person needs to try the application. The last line says that everything is up. */
export const welcome = (port: number): string => {
  const link = (host: string) => `http://${host}.alerts.localhost:${port}`;
  return `
The application, one link for each brand:
  Halvern   ${link('halvern.phone')}   organisations
  Ardenix   ${link('ardenix.phone')}   communities
  Farovia   ${link('farovia.phone')}   travellers
The sender's console:
  ${link('acme.console')}

Who can sign in (the verification code is always 123456, passwords are Password1!):
  Halvern   workspace acme, ann@acme.test or +1 555 010 0101 (gets alerts)
            workspace globex, kim@globex.test (has three accounts)
  Console   user name sam (sends alerts)

ready ${link('halvern.phone')}`;
};
