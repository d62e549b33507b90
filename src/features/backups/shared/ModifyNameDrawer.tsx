/*
 * Holds the typed name in its own state and passes it to `onPress` when the button is pressed;
 * closing the drawer is left to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DrawerScroll, Inputs, MARGIN, PADDING, Text } from '../../../ui';

interface ModifyNameDrawerProps extends ViewProps {
  description: string;
  placeHolder: string;
  initialName?: string;
  /** Receives the name exactly as typed. */
  onPress: (name: string) => void;
}

export const ModifyNameDrawer = ({
  description,
  placeHolder,
  initialName = '',
  onPress,
  style,
  ...others
}: ModifyNameDrawerProps) => {
  const { t } = useTranslation();
  // `initialName` just seeds the state, so a new value while the drawer is mounted does not
  // replace the typed text.
  const [name, setName] = useState(initialName);

  // The button needs a name that is not empty and differs from the initial one. Nothing is
  // trimmed: from "Home", the text "Home " already enables it.
  return (
    <View {...others} style={[styles.drawer, style]}>
      <DrawerScroll>
        <View style={styles.body}>
          <Text>{description}</Text>
          <Inputs id="name" placeholder={placeHolder} value={name} setValue={setName} />
          <ButtonText disabled={!name || name === initialName} onPress={() => onPress(name)}>
            {t('MODIFY_NAME_GATEWAY.BUTTON')}
          </ButtonText>
        </View>
      </DrawerScroll>
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flexShrink: 1 },
  body: { gap: MARGIN.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
});
