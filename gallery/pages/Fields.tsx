/*
 * Shows the Inputs component in its types and states: free text, choosing, disabled or faulty
 * fields, and passwords. Samples go through a small wrapper that holds the text, so the fields can
 * be edited without a form around them. The page itself keeps no state and only lists the props of
 * each variant.
 */
import { useState } from 'react';
import { Inputs, type InputsProps, InputTypes } from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * Turns a controlled Inputs into a field that keeps its own text. The default '' gives a sample
 * without a value a defined string from the first render on.
 */
const Sample = ({ value = '', ...field }: InputsProps) => {
  // The value prop is only the starting text: useState reads it on the first render, so a later
  // change of the prop would not show until the sample is mounted again.
  const [text, setText] = useState(value);
  // value and setValue come after the spread so that they win over a setValue passed in the props;
  // otherwise typing would no longer reach the local state.
  return <Inputs {...field} value={text} setValue={setText} />;
};

/**
 * Flags such as isError and disabled are fixed props that do not follow the typed text, so an
 * error sample is still passed isError after its text is corrected. Limits agree with the texts
 * beside them: maxLength 10 is the length of TT/MM/JJJJ, and 16 matches the "16-stelligen" code in
 * the supporting text. Keep such pairs in step when you change one.
 */
export const Fields = () => (
  <>
    <Section name="Inputs">
      <Sample placeholder="Name" />
      <Sample placeholder={`${LONG_WORD} und ${LONG_WORD}`} value={SENTENCE} />
      <Sample placeholder="Geburtsdatum" type={InputTypes.DATE} secondaryPlaceholder="TT/MM/JJJJ" maxLength={10} />
      <Sample placeholder="Telefonnummer" type={InputTypes.PHONE_NUMBER} value="+49 30 123456" iconRight="phone" />
      <Sample placeholder="Suchen" type={InputTypes.SEARCH} />
      <Sample placeholder="Suchen" type={InputTypes.SEARCH} value="Garage" />
      <Sample placeholder="Beschreibung" type={InputTypes.DESCRIPTION} value={`${SENTENCE} ${SENTENCE} ${SENTENCE}`} />
      <Sample placeholder="Notiz" numberOfLines={4} value={`${SENTENCE} ${SENTENCE}`} />
      <Sample placeholder="Farbe" type={InputTypes.COLOR_PICKER} />
    </Section>
    <Section name="Inputs, to choose">
      <Sample placeholder="Baureihe" type={InputTypes.SELECT} onPress={nothing} />
      <Sample placeholder="Baureihe" type={InputTypes.SELECT} value={SENTENCE} onPress={nothing} />
      <Sample placeholder="Datum" type={InputTypes.SELECT} iconLeft="timer" iconRight="date" onPress={nothing} />
      <Sample placeholder="Zeitzone" type={InputTypes.TZLIST} value="Europe/Berlin" />
    </Section>
    <Section name="Inputs, states">
      <Sample placeholder="Nicht änderbar" value="AB12 CD34" disabled />
      <Sample placeholder="Nicht änderbar" type={InputTypes.SELECT} value="Schiebetor" disabled />
      <Sample placeholder="Pflichtfeld" isMandatory />
      <Sample
        placeholder="E-Mail-Adresse"
        autoComplete="email"
        value="techniker@"
        isError
        showSupportingText
        supportingText="Falsches E-Mail-Format"
      />
      <Sample
        placeholder="Schlüsselcode"
        autoCapitalize="characters"
        maxLength={16}
        showSupportingText
        supportingText={`Den 16-stelligen Schlüsselcode eingeben. ${SENTENCE}`}
      />
    </Section>
    <Section name="Inputs, passwords">
      <Sample placeholder="Passwort" type={InputTypes.PASSWORD} value="kurz 1" showAlwaysSupportText />
      <Sample placeholder="Passwort" type={InputTypes.PASSWORD} showAlwaysSupportText />
      <Sample placeholder="Passwort" type={InputTypes.PASSWORD} value="falsch" isLogin isError />
      <Sample
        placeholder="Passwort"
        type={InputTypes.PASSWORD}
        value="1234"
        isError
        showAlwaysSupportText
        showPasswordConditions={false}
        supportingText="Passwort stimmt nicht überein"
        supportTextIcon="close"
      />
      <Sample placeholder="Passwort" type={InputTypes.PASSWORD} value="1234" showEditIconInPasswordInput />
      <Sample
        placeholder="Passwort bestätigen"
        type={InputTypes.PASSWORD_CONFIRM}
        value="Abc"
        isError
        showSupportingText
      />
      <Sample placeholder="PIN" type={InputTypes.PASSWORD} value="1234" isError showSupportingOnlyNumber />
    </Section>
  </>
);
