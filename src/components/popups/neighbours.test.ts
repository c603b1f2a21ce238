/*
 * Runs hideNeighbours against fake views that share one parent, with the list read standing for
 * what a screen reader can reach.
 */
import type { HostInstance } from 'react-native';
import { hideNeighbours } from './neighbours';

test('a screen reader gets back, layer by layer, what lay beneath two popups', () => {
  const read: string[] = [];
  const parentElement: { children: HostInstance[] } = { children: [] };
  const add = (name: string) => {
    read.push(name);
    // Any value but 'auto' counts as hiding and takes the name off the list.
    const setNativeProps = ({ importantForAccessibility }: Record<string, string>) => {
      if (importantForAccessibility === 'auto') read.push(name);
      else read.splice(read.indexOf(name), 1);
    };
    const view = { parentElement, setNativeProps } as unknown as HostInstance;
    parentElement.children.push(view);
    return view;
  };

  add('page');
  const closeSheet = hideNeighbours(add('sheet'));
  expect(read).toEqual(['sheet']);
  // The page is hidden already, so this call takes only the lower sheet, and its undo returns only
  // that.
  const closeUpperSheet = hideNeighbours(add('upper sheet'));
  expect(read).toEqual(['upper sheet']);
  closeUpperSheet();
  expect(read).toEqual(['upper sheet', 'sheet']);
  closeSheet();
  expect(read).toEqual(['upper sheet', 'sheet', 'page']);
});
