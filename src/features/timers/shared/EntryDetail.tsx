/*
 * Lays out the detail screen shared by timers and special days: a header, a caption, the caller's
 * content and an edit button. The caller supplies texts and actions, while going back and the
 * read-only check are handled here.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  PADDING,
  type RightItem,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';

interface EntryDetailProps {
  /**
   * Goes to the header and may be missing; `caption` is the heading above the content and is
   * required.
   */
  title?: string;
  caption: string;
  options: RightItem;
  editText: string;
  onEdit: () => void;
  children: ReactNode;
}

/** One timer or special day in full. In read-only mode it can be neither changed nor deleted. */
export const EntryDetail = ({ title, caption, options, editText, onEdit, children }: EntryDetailProps) => {
  const { goBack } = useNavigation();
  // Read-only mode removes the header options and the edit button instead of dimming them; the
  // content stays the same.
  const canChange = !useReadOnlyModeAutomation().isReadOnlyModeAutomation;

  return (
    <ScreenContainer
      header={<SimpleHeader title={title} onBackPress={goBack} rightItems={canChange ? options : []} />}
      stickyFooter={
        canChange && (
          <ButtonText leftIcon="edit" onPress={onEdit} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
            {editText}
          </ButtonText>
        )
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_H6" role="heading">
          {caption}
        </Text>
        {children}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { padding: PADDING.DEFAULT } });
