/*
 * Draws the form for a gateway's wired network: a choice between DHCP and static addressing, four
 * address fields and a connect button. The hook owns the mode, the addresses and the decision
 * whether connecting is possible; this component only passes changes to it and shows what it
 * returns. The one thing worked out here is whether a field is marked as wrong.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { ETHERNETCONFIGMODE } from '../../../domain/records/localLink';
import { isValidIP } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { IS_IOS } from '../../../platform/phone';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  ProgressHeader,
  RadioText,
  ScreenContainer,
  Text,
} from '../../../ui';
import { useEthernetConnection } from './useEthernetConnection';

/**
 * `value` is compared with the hook's mode to mark the selected radio button, and is handed back
 * to setMode on a press.
 */
const MODES = [
  { value: ETHERNETCONFIGMODE.DHCP, label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.MODE_ONE' },
  { value: ETHERNETCONFIGMODE.STATIC, label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.MODE_TWO' },
] as const;

/**
 * Each name is a key of the hook's addresses as well as the input's id, so it must stay in step
 * with the hook. The array's order is the order on the screen.
 */
const FIELDS = [
  { name: 'ip', label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.LABEL_ONE' },
  { name: 'subnetMask', label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.LABEL_TWO' },
  { name: 'gateway', label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.LABEL_THREE' },
  { name: 'dns', label: 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION.LABEL_FOUR' },
] as const;

// The number pad of iOS has a comma instead of a dot in most of Europe.
const ADDRESS_KEYBOARD = IS_IOS ? 'numbers-and-punctuation' : undefined;

/** Configures a HYL gateway's wired network while the phone is on the gateway's access point. */
export const EthernetConnection = (props: MainStackProps<MainStackScreen.ETHERNET_CONNECTION>) => {
  const { t } = useTranslation();
  // The hook receives the full screen props, so it can use both the route parameters and the
  // navigation. The header's back button does not go through it and simply returns, while aborting
  // calls askToCancel.
  const { mode, setMode, addresses, changeAddress, canConnect, connect, askToCancel } = useEthernetConnection(props);

  return (
    <ScreenContainer
      header={
        <ProgressHeader step={0} totalStep={10} onPressBack={props.navigation.goBack} onPressAbort={askToCancel} />
      }
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText leftIcon="add-link" disabled={!canConnect} onPress={connect}>
          {t('GLOBAL.CONNECT')}
        </ButtonText>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading">
          {t('CONFIGURATION_DEVICE.ETHERNET_CONNECTION.TITLE')}
        </Text>
        <View>
          <Text type="TEXT_L8">{t('CONFIGURATION_DEVICE.ETHERNET_CONNECTION.MODE')}</Text>
          <View role="radiogroup" style={styles.modes}>
            {MODES.map(({ value, label }) => (
              <RadioText key={value} text={t(label)} selected={value === mode} onPress={() => setMode(value)} />
            ))}
          </View>
        </View>
        {FIELDS.map(({ name, label }) => {
          // An empty field is not marked, so a fresh form shows no errors; text that isValidIP
          // rejects is marked at once, even while the field has the focus. The mark does not block
          // anything by itself, since the button follows canConnect. In DHCP mode the fields keep
          // their text but cannot be edited.
          const isWrong = !!addresses[name] && !isValidIP(addresses[name]);
          return (
            <Inputs
              key={name}
              id={name}
              type={InputTypes.NUMBER}
              keyboardType={ADDRESS_KEYBOARD}
              placeholder={t(label)}
              disabled={mode === ETHERNETCONFIGMODE.DHCP}
              value={addresses[name]}
              setValue={(text) => changeAddress(name, text)}
              isError={isWrong}
              showErrorWhenFocusToo
              supportingText={t('CONFIGURATION_DEVICE.ETHERNET_CONNECTION.ERROR')}
              showSupportingText={isWrong}
            />
          );
        })}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT },
  modes: { flexDirection: 'row', gap: 32, marginTop: MARGIN.SMALL },
});
