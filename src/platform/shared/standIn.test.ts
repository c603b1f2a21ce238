// Loads the lifecycle module twice over one global object, to see which load the controls reach.
test('a test drives the app that was started last, and its settings outlive the start', () => {
  const heard: string[] = [];
  globalThis.dolvenikPhone = {};
  for (const run of ['first', 'second']) {
    jest.isolateModules(() => {
      const { appLifecycle }: typeof import('../appLifecycle') = require('../appLifecycle');
      appLifecycle.onChange((phase) => heard.push(`${run} ${phase}`));
      if (run === 'first') appLifecycle.leaveApp();
    });
  }
  const { lifecycle } = globalThis.dolvenikPhone;
  lifecycle?.moveTo('background');
  // The second load replaced the operation `moveTo`, so the first handler hears nothing; the count
  // from the first run was already there and stayed.
  expect(heard).toEqual(['second background']);
  expect(lifecycle?.timesLeft).toBe(1);
});
