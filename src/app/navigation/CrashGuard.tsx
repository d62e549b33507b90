import { Component, type ReactNode } from 'react';
import { i18n } from '../../i18n/i18n';
import { reportCrash } from '../../platform/crashReports';
import { error } from '../../platform/logger';
import { ResultPage } from '../../ui';

interface CrashGuardProps {
  /** Offers to go back, if possible. Otherwise the user can try again. */
  navigation?: { canGoBack: () => boolean; goBack: () => void };
  children: ReactNode;
}

/** An error boundary: replaces children that throw while rendering, so that the rest of the app continues. */
export class CrashGuard extends Component<CrashGuardProps> {
  state = { hasCrashed: false };

  static getDerivedStateFromError() {
    return { hasCrashed: true };
  }

  componentDidCatch(failure: unknown) {
    error({ file: 'crash-guard', functionName: 'componentDidCatch', message: 'A screen has thrown' }, failure);
    reportCrash(failure);
  }

  render() {
    const { navigation, children } = this.props;
    if (!this.state.hasCrashed) return children;

    const goBack = navigation?.canGoBack() ? navigation.goBack : undefined;
    return (
      <ResultPage
        status="error"
        title={i18n.t('GENERIC_ERROR_DRAWER.TITLE')}
        subtitle={i18n.t('GENERIC_ERROR_DRAWER.DESCRIPTION')}
        textButton={i18n.t(goBack ? 'GLOBAL.CLOSE' : 'GLOBAL.RETRY')}
        onPress={goBack ?? (() => this.setState({ hasCrashed: false }))}
      />
    );
  }
}
