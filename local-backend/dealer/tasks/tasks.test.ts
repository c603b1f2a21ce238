/*
 * Signs two users in and sends decisions for the same step of task 4102 through the HTTP calls.
 * The order matters: the refused attempts must leave the step open for the one that succeeds, and
 * the last attempt needs it completed.
 */
import { PASSWORD } from '../../people/password';
import { phone, serverForTests } from '../../testing/phone';

serverForTests();

async function signedIn(username: string) {
  const device = phone(username, 'dealer');
  const credentials = { username, password: PASSWORD };
  const { answer } = await device.call('POST', '/gw/public/auth/user/login', credentials);
  device.token = answer.data.token;
  return device;
}

test('a step is completed once, by one for whom it waits, with what its form offers', async () => {
  const [dealer, support] = [
    await signedIn('orlova@dealer.example'),
    await signedIn('moroz@kumra.example'),
  ];
  // Step 410201 is the first of task 4102, and it waits for group 1.
  const complete = async (device: typeof dealer, decision: string) => {
    const formData = { mnemonic: 'FormAcceptTask', comment: 'Беру', decision };
    const body = { attachmentOperations: [], formData };
    return (await device.call('POST', '/gw/secured/task/4102/userTask/410201/complete', body))
      .status;
  };

  expect(await complete(dealer, 'accept')).toBe(403);
  expect(await complete(support, 'done')).toBe(400);
  // The form offers reassign, but nobody is named to take the task over.
  expect(await complete(support, 'reassign')).toBe(400);
  expect(await complete(support, 'accept')).toBe(200);
  expect(await complete(support, 'accept')).toBe(409);
  // The step belonged to a group, and accepting it made the acting user responsible.
  expect((await dealer.call('GET', '/gw/secured/task/4102')).answer).toMatchObject({
    status: { mnemonic: 'InProgress' },
    responsibleUser: { lastName: 'Мороз' },
  });
});
