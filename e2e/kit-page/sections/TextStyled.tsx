/*
 * Sets one sample line as body text, as a title, as a title with its size overridden, and then in
 * each font of the theme. The family's name is both key and caption, so it must not occur twice.
 */
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { State, States } from '../States';

/**
 * Mixes Cyrillic, digits and signs such as № and ₽, which a font may lack.
 */
const TEXT = 'Съешь ещё этих мягких французских булок № 5 за 1 200 ₽';

export default function TextStyledSection() {
  return (
    <States>
      <State name="Body">
        <TextStyled>{TEXT}</TextStyled>
      </State>
      <State name="Title">
        <TextStyled title>{TEXT}</TextStyled>
      </State>
      <State name="Title at 15 points">
        <TextStyled style={{ fontSize: 15 }} title>
          {TEXT}
        </TextStyled>
      </State>
      {Object.values(fonts).map((fontFamily) => (
        <State key={fontFamily} name={fontFamily}>
          <TextStyled style={{ fontFamily, fontSize: 18 }}>{TEXT}</TextStyled>
        </State>
      ))}
    </States>
  );
}
