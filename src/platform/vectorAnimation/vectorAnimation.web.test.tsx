/*
 * Renders the drawings at rest and checks the attributes of their SVG animations against what a
 * browser demands; the courses are there whether or not the drawing plays.
 */
import { render } from '@testing-library/react-native';
import box from '@/assets/images/animations/box.json';
import loop from '@/assets/images/animations/loop.json';
import opening from '@/assets/images/animations/opening.json';
import { VectorAnimation } from './index';

// A browser leaves out what it cannot read, without a word.
test.each(Object.entries({ box, loop, opening }))(
  'the courses of the drawing "%s" are complete',
  (_, source) => {
    const { root } = render(<VectorAnimation isPlaying={false} source={source} />);
    const courses = root.findAll(({ props }) => props.keyTimes);
    // Without this, a drawing in which no course was found would pass unchecked.
    expect(courses.length).toBeGreaterThan(0);
    for (const { props } of courses) {
      const times = props.keyTimes.split(';').map(Number);
      // Equal times may stand side by side, as with a keyframe at frame 0.
      expect(times).toEqual(times.toSorted((one: number, other: number) => one - other));
      expect([times[0], times.at(-1)]).toEqual([0, 1]);
      expect(props.values.split(';')).toHaveLength(times.length);
      // One curve for each stretch between two times.
      expect(props.keySplines.split(';')).toHaveLength(times.length - 1);
      expect(`${props.values} ${props.keySplines}`).not.toMatch(/NaN|undefined|\[/);
    }
  },
);
