/*
 * Checks that a `Loadable` which renders before its script is there, but runs its effect
 * afterwards, still ends up showing the component.
 */
import { useLayoutEffect } from 'react';
import { create } from 'react-test-renderer';
import { separateScript } from './loadable';

/**
 * Replaced by the promise's `resolve` as soon as `script.load()` calls the getter.
 */
let arrive = (_: string) => {};
const script = separateScript(
  () =>
    new Promise<string>((resolve) => {
      arrive = resolve;
    }),
);
const Screen = script.component((text) => () => text);

function Network() {
  // Layout effects run before passive ones, so the script resolves ahead of `Loadable`'s own
  // effect.
  useLayoutEffect(() => arrive('there'), []);
  return null;
}

test('a script that arrives between the drawing and the effects of its component is shown', async () => {
  // Outside React's own test mode there is a moment between the two, as in the app.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  script.load();
  const tree = create(
    <>
      <Screen />
      <Network />
    </>,
    { createNodeMock: () => null, ...{ unstable_isConcurrent: true } },
  );
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(tree.toJSON()).toBe('there');
});
