/*
 * Edits one page of a display module's message, with one field for each row. `useWelcomePage`
 * holds the rows: a field reads its text from there and writes each change back through `setRow`
 * with its index. Save passes `navigation.goBack` as a callback, and the header's button calls
 * `clear`.
 */
import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  PADDING,
  ScreenContainer,
  SimpleHeader,
} from '../../../ui';
import { VykMessageLength } from '../data/vyka.constants';
import type { VykaStackProps } from '../routes';
import { useWelcomePage } from './useWelcomePage';

/**
 * One constant feeds both the fields' limit and the counter below them, so the two cannot
 * disagree.
 */
const { MAX_LENGTH } = VykMessageLength;

export const ModuleWelcomeMsgPage = ({
  navigation,
  route,
}: VykaStackProps<VykaStackScreen.MODULE_WELCOME_MSG_PAGE>) => {
  // `page` counts from 0, and the title adds 1 to it.
  const { device, moduleId, page } = route.params;
  const { t } = useTranslation();
  const { rows, setRow, save, clear } = useWelcomePage(device.id, moduleId, page);

  return (
    <ScreenContainer
      header={
        <SimpleHeader
          title={t('VYKA_MODULE_WELCOME_MSG.HEADER', { num: page + 1 })}
          onBackPress={navigation.goBack}
          rightItems={{ icon: 'more', onRightButtonPress: clear }}
        />
      }
      stickyFooter={
        <ButtonText onPress={() => save(navigation.goBack)} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {t('GLOBAL.SAVE')}
        </ButtonText>
      }
    >
      <View style={styles.form}>
        {rows.map((text, index) => {
          // Rows may hold equal texts, such as several empty ones, so only the position can tell
          // them apart. It works as a key because this screen does not reorder them. The counter
          // takes a missing text as 0, and "Hello" as 5.
          const id = `row_${index}`;
          return (
            <Inputs
              key={id}
              id={id}
              type={InputTypes.DESCRIPTION}
              placeholder={t('VYKA_MODULE_WELCOME_MSG.ROW_TITLE', { num: index + 1 })}
              value={text}
              setValue={(typed) => setRow(index, typed)}
              maxLength={MAX_LENGTH}
              supportingText={`${text?.length ?? 0}/${MAX_LENGTH}`}
              showSupportingText
              showErrorWhenFocusToo
            />
          );
        })}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
