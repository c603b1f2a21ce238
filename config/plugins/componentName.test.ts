import { nameComponent } from './componentName';

const place = /(withModuleName: )"\w+"/;

test('names the component that the generated file starts, on a second run too', () => {
  const named = nameComponent('start(withModuleName: "main", in: window)', place, 'Dolvenik');
  expect(named).toBe('start(withModuleName: "Dolvenik", in: window)');
  expect(nameComponent(named, place, 'Dolvenik')).toBe(named);
});

test('a generated file that names its component elsewhere stops the build', () => {
  expect(() => nameComponent('start(module: main)', place, 'Dolvenik')).toThrow('no longer');
});
