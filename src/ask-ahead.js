// Asks again what the last start has asked, while the client's code is still on its way. The client takes an answer only
// for the very same question: see platform/early-answers.ts.
{
  const prefix = location.protocol === 'https:' && location.hostname !== 'localhost' ? '__Host-' : '';
  const token = new RegExp(`(?:^|; )${prefix}Abp\\.AuthToken=([^;]+)`).exec(document.cookie)?.[1];
  if (token) {
    document.documentElement.classList.add('signed-in');
    window.earlyAnswers = JSON.parse(localStorage.getItem('lastStart') ?? '[]').map((question) => {
      const { address, method, headers, body } = question;
      if ('authorization' in headers) headers.authorization = 'Bearer ' + decodeURIComponent(token);
      const answer = fetch(address, { method, headers, body, cache: 'no-store' })
        .then(
          async (response) =>
            response.status === 200 && { headers: response.headers, body: await response.arrayBuffer() },
        )
        .catch(() => undefined);
      return { question, answer };
    });
  }
}
