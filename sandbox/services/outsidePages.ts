import { people, providerToken, providerUserId, type Provider } from '../data/people';
import { refuse, type Route } from '../service';

const isProvider = (name: string): name is Provider => name === 'facebook' || name === 'apple';

/** Pages of others that a sign-up leads through: the providers' choice of people, and the inbox. */
export const outsidePageRoutes: Route[] = [
  {
    method: 'GET',
    path: '/pages/inbox',
    handle: ({ world }) =>
      page(
        'Inbox',
        world.inbox
          .map(
            ({ to, text, link }) =>
              `<p><b>${escape(to)}</b><br>${link ? `<a href="${escape(link)}">${escape(text)}</a>` : escape(text)}</p>`,
          )
          .join('\n') || '<p>Nothing was sent yet.</p>',
      ),
  },
  {
    method: 'GET',
    path: '/pages/confirm/:id',
    handle: ({ world, params }) => {
      const member = world.members.find(({ user }) => user.externaluserid === params.id);
      if (!member) return refuse(404, '404.memberNotFound');
      member.user.checkEmail = true;
      return page('Thank you', '<p>Your e-mail address is confirmed. Go back to the app.</p>');
    },
  },
  {
    method: 'GET',
    path: '/pages/new-password/:id',
    handle: () =>
      page(
        'Choose a new password',
        `<form method="post">
<p><label>New password, of 8 characters or more
<input name="password" type="password" autocomplete="new-password" minlength="8" required autofocus></label></p>
<button>Save</button>
</form>`,
      ),
  },
  {
    method: 'POST',
    path: '/pages/new-password/:id',
    handle: ({ world, params, body }) => {
      const member = world.members.find(({ user }) => user.externaluserid === params.id);
      const password = new URLSearchParams(String(body)).get('password') ?? '';
      if (!member) return refuse(404, '404.memberNotFound');
      if (password.length < 8) return refuse(400, '400.passwordTooShort');
      member.password = password;
      return page('Thank you', '<p>Your password is changed. Go back to the app to sign in.</p>');
    },
  },
  {
    method: 'GET',
    path: '/pages/people/:provider',
    handle: ({ params }) => {
      if (!isProvider(params.provider)) return refuse(404, '404.pageNotFound');
      const buttons = [
        ...Object.entries(people).map(([id, { name }]) => [id, name]),
        ['refused', 'Refuse'],
        ['cancelled', 'Cancel'],
        ['failed', 'Fail'],
      ];
      return page(
        `Continue with ${params.provider === 'apple' ? 'Apple' : 'Facebook'}`,
        `${buttons.map(([id, name]) => `<button value="${id}">${name}</button>`).join('\n')}
<script>
document.body.addEventListener('click', async ({ target }) => {
  if (!target.value) return;
  const answer = await fetch(location.pathname, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ choice: target.value }),
  });
  parent.postMessage(await answer.json(), '*');
});
</script>`,
      );
    },
  },
  {
    // Answers what the provider tells an app: {outcome}, and of a signed-in person who it is.
    method: 'POST',
    path: '/pages/people/:provider',
    handle: ({ world, params: { provider }, body }) => {
      const { choice } = Object(body);
      if (!isProvider(provider)) return refuse(404, '404.pageNotFound');
      if (!Object.hasOwn(people, choice)) return { body: { outcome: choice } };

      const userId = providerUserId(provider, choice);
      const isFirstTime = !world.knownToApple.includes(userId);
      // Apple tells names and address only once.
      const tellsAll = provider === 'facebook' || isFirstTime;
      if (provider === 'apple' && isFirstTime) world.knownToApple.push(userId);
      return {
        body: {
          outcome: 'signedIn',
          userId,
          token: providerToken(provider, choice),
          ...(tellsAll && people[choice][provider]),
        },
      };
    },
  },
];

function page(title: string, content: string) {
  return {
    headers: { 'Content-Type': 'text/html; charset=utf-8' },
    body: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
body { font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 2rem auto; padding: 0 1rem }
button, input { box-sizing: border-box; display: block; width: 100%; margin: 0 0 0.75rem; padding: 0.75rem; font: inherit }
</style>
<body>
<h1>${title}</h1>
${content}
</html>
`,
  };
}

function escape(text: string): string {
  return text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
