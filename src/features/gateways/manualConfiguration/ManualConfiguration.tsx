/*
 * Shows one form screen whose state lives in `useManualConfiguration`; the component itself holds
 * none. The hook supplies the title, the state of the footer button and the handlers, and `step`
 * picks the body from the route and from `gateType`. The bodies write what the user enters to the
 * shared form in the store, the hook reads it back from there, and so the footer button becomes
 * enabled without any callback between body and screen.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  PADDING,
  ProgressHeader,
  ScreenContainer,
  Text,
} from '../../../ui';
import { ChooseProduct } from './ChooseProduct';
import { Registry } from './Registry';
import { useManualConfiguration } from './useManualConfiguration';
import { VirtualAutomationForm } from './VirtualAutomationForm';

/** Adds an automation: a board from the catalogue in two steps, or a virtual one. */
export const ManualConfiguration = (props: MainStackProps<MainStackScreen.MANUAL_CONFIGURATION>) => {
  const { t } = useTranslation();
  const { isVirtualDevice, inputs, outputs, autodetected, isLocalInstallation } = props.route.params;
  // `choices` collects what is left of the hook's result: the three catalogue lists,
  // `showAdvanced` and its setter. It goes to `ChooseProduct` as a whole, so a new field returned
  // by the hook ends up there unless it is named here.
  const { gateType, containerTitle, buttonDisabled, onAddProductPress, onPressBack, onPressAbort, ...choices } =
    useManualConfiguration(props);

  const step = () => {
    // Must be tested before `gateType`, which stays at 'ChooseProduct' for a virtual automation
    // because the hook never advances it in that case.
    if (isVirtualDevice)
      return <VirtualAutomationForm inputs={inputs} outputs={outputs} isDescriptionOptional={isLocalInstallation} />;
    if (gateType === 'Registry') return <Registry isDescriptionOptional={isLocalInstallation} />;
    return <ChooseProduct {...choices} autodetected={autodetected} />;
  };

  return (
    <ScreenContainer
      header={<ProgressHeader step={0} totalStep={10} onPressBack={onPressBack} onPressAbort={onPressAbort} />}
      // The address field and its error appear at the end of the form, so it scrolls there.
      disableScrollToEndOnSizeChange={!choices.showAdvanced}
      stickyFooter={
        <ButtonText disabled={buttonDisabled} onPress={onAddProductPress}>
          {t('GLOBAL.ADD')}
        </ButtonText>
      }
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <View style={styles.form}>
        <Text type="TEXT_H4" role="heading">
          {containerTitle}
        </Text>
        {step()}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
