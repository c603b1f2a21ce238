import { useRef, useState } from 'react';
import { View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLatestOnly } from '@/api/latestOnly';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FieldPlace } from '@/components/page/LongForm';
import { testId } from '@/components/testId';
import { log } from '@/platform/log';
import { RFCitizenship } from '../model/documentTypes';
import { FieldError } from '../shared/document/FieldError';
import { SuggestionList } from '../shared/document/SuggestionList';
import { FORM, useField, useFocusEvent } from './FormFields';

interface CitizenshipFieldProps {
  /** The holder of a Russian passport has no other. */
  isFixed: boolean;
}

/** So many letters of a country's name are needed to look for it. */
const SEARCH_LENGTH = 3;

/** The client's citizenship, which has to be chosen from the countries that are found for it. */
export function CitizenshipField({ isFixed }: CitizenshipFieldProps) {
  const { value, isError, change } = useField('citizenship');
  const onFocus = useFocusEvent('citizenship');
  const searches = useLatestOnly();
  const [countries, setCountries] = useState<string[]>([]);
  // A browser takes the focus from the field before it tells of a tap on the list.
  const isListTouched = useRef(false);

  const closeList = () => {
    searches.drop();
    isListTouched.current = false;
    setCountries([]);
  };
  const type = (text: string) => {
    change({ type: 'typed', field: 'citizenship', text });
    if (text.length < SEARCH_LENGTH) return closeList();
    const counts = searches.begin();
    apiCatalogue.simcard.getCitizenship(text).then(
      (found) => counts() && setCountries(found.flatMap((one) => one.russianCountryName ?? [])),
      () => log.warn('The countries are not known'),
    );
  };

  const showsList = countries.length > 0 && !isError;
  return (
    <FieldPlace field="citizenship" keepsInSight={showsList}>
      <View>
        <TextInputDynamic
          autoCorrect={false}
          editable={!isFixed}
          fieldTitle="Гражданство"
          isError={isError}
          onBlur={() => !isListTouched.current && closeList()}
          onChangeText={type}
          onFocus={onFocus}
          testID={testId(FORM, 'citizenship')}
          value={isFixed ? RFCitizenship : value}
        />
        {showsList && (
          <View
            onPointerDown={() => {
              isListTouched.current = true;
            }}
          >
            <SuggestionList
              lines={countries}
              onPress={(index) => {
                change({ type: 'countryChosen', name: countries[index] ?? '' });
                closeList();
              }}
              testID={testId(FORM, 'Countries')}
            />
          </View>
        )}
        {isError && <FieldError>Выбери гражданcтво из cпиcка</FieldError>}
      </View>
    </FieldPlace>
  );
}
