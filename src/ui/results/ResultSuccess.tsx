/*
 * Presets ResultPage for a successful outcome and can add a link under the main button.
 */
import { StyleSheet } from 'react-native';
import { ButtonLink } from '../buttons/ButtonLink';
import { ResultPage, type ResultPageProps } from './ResultPage';

export interface ResultSuccessProps extends ResultPageProps {
  textLink?: string;
  onPressLink?: () => void;
  hasBottomLink?: boolean;
  /** Makes the title narrower than the panel. */
  titleWidthHigher?: boolean;
}

/**
 * The status and footer follow the spread, so props from the caller can't replace them. An empty
 * textLink gives no link, even with hasBottomLink true.
 */
export const ResultSuccess = ({ textLink, onPressLink, hasBottomLink = true, ...page }: ResultSuccessProps) => (
  <ResultPage
    {...page}
    status="success"
    footer={
      textLink && hasBottomLink && <ButtonLink darkTheme text={textLink} onPress={onPressLink} style={styles.link} />
    }
  />
);

const styles = StyleSheet.create({ link: { alignSelf: 'center' } });
