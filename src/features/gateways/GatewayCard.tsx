/*
 * Draws one device in one of three layouts, chosen by type: a row of the device tree, a radio
 * choice or an entry in the list of errors. They share the icon and the model lookup, but differ
 * in what they say about the device's state. The tree row lets a single mark replace the model's
 * description, while the error entry works out a reason in an order of its own. Selection and the
 * opening of children are held by the caller, not here.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppSelector } from '../../app/storeHooks';
import { checkIfDeviceIsAutomation, checkIfDeviceIsSubGateway } from '../../domain/devices/deviceKinds';
import { configurationUnconfigured } from '../../domain/devices/deviceStates';
import { getGenericDeviceInformation, isDeviceOffline } from '../../domain/devices/deviceStatus';
import { type DeviceModels, getDeviceModelByModelId } from '../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../domain/installations';
import type { DeviceStatus } from '../../domain/records/devices';
import type { DeviceTreeNode } from '../../domain/records/installations';
import { useTranslation } from '../../i18n/i18n';
import { BVQDefines } from '../../platform/boardServices';
import { ButtonIcon, CircleIcon, COLORS, Icon, MARGIN, PADDING, Text, Touchable } from '../../ui';
import { useAutomationStatus } from '../automations/status/useAutomationStatus';
import { staticBoardClassIcon } from '../installations/deviceIcons';
import { AUTOMATION_ERROR_MARK, getCloudMark } from './gatewayCardStatus';
import { GatewayCardType } from './gatewayCardTypes';

/**
 * What the three layouts have in common. An undefined status means unknown, which is not treated
 * as offline.
 */
interface DeviceProps {
  gateway: DeviceTreeNode;
  deviceModels?: DeviceModels;
  status?: DeviceStatus;
  onCardPress?: () => void;
  disabled?: boolean;
  isLocal?: boolean;
}

interface TreeRowProps extends DeviceProps {
  /** Whether the device's children are shown. */
  showSubGateway?: boolean;
  setShowSubGateway?: (show: boolean) => void;
}

interface ChoiceProps extends DeviceProps {
  isSelected?: boolean;
}

/**
 * The view's own children prop is left out, because the card fills the view itself.
 */
export interface GatewayCardProps extends TreeRowProps, ChoiceProps, Omit<ViewProps, 'children'> {
  /**
   * When undefined, none of the layouts matches and the view stays empty.
   */
  type?: GatewayCardType;
}

/**
 * The result may be undefined, for instance while the models are not loaded, so the layouts read
 * it with optional chaining.
 */
const modelOf = ({ gateway, deviceModels }: DeviceProps) => getDeviceModelByModelId(deviceModels, gateway.ModelId);

const DeviceIcon = (device: DeviceProps) => (
  <CircleIcon
    name={staticBoardClassIcon(device.gateway.ModelId, modelOf(device)?.boardClass, device.gateway.IconName)}
    size="big"
    color="black"
    backgroundColor={COLORS.LIGHT_BLUE_2}
    style={styles.icon}
  />
);

/**
 * Finds the one mark a tree row can show. A cloud mark wins over an automation fault: with
 * configured 255 and error code 5 the row says "To be set up" and the fault stays hidden.
 */
const useStatusMark = ({ gateway, status, isLocal }: DeviceProps) => {
  const configurationStates = useAppSelector(installationsSelectors.getDeviceModelsConfiguration);
  // Faults count for automations only. An unknown status is taken as code 0.
  const hasError =
    checkIfDeviceIsAutomation(gateway.CategoryId) && (status?.error.code ?? 0) > BVQDefines.AutomationErrorId.NONE;
  // Read on every render, even without a fault, because a hook must not be called conditionally.
  const errorText = useAutomationStatus(gateway.Id).automationStateLabel.title;

  // A local device skips the cloud mark, so being offline or updating does not change its text.
  const cloudMark = status && !isLocal ? getCloudMark(status, gateway.ModelId, configurationStates) : undefined;
  // The shared constant is copied before the text is added, so other cards are not affected.
  return cloudMark ?? (hasError ? { ...AUTOMATION_ERROR_MARK, text: errorText } : undefined);
};

// Names of this length or more get a margin towards the button beside them.
const LONG_NAME = 24;

/**
 * The disabled flag covers the device's touch area but not the arrow, so the children of a
 * disabled device can still be opened. The row does not flip itself: the arrow asks the caller for
 * the opposite of showSubGateway. A mark with an empty text keeps its icon and leaves the
 * description in place.
 */
const TreeRow = (device: TreeRowProps) => {
  const { gateway, onCardPress, disabled, isLocal, showSubGateway = false, setShowSubGateway } = device;
  const mark = useStatusMark(device);
  const model = modelOf(device);
  // Using || makes an empty product name fall back to ModelName as well. For a local gate with the
  // product name SLG24 the row reads "Sliding gate - SLG24".
  const board = isLocal ? ` - ${model?.boardProductName || gateway.ModelName || ''}` : '';

  return (
    <View style={[styles.row, styles.apart]}>
      <Touchable
        disabled={disabled}
        onPress={onCardPress}
        style={[styles.row, styles.treeDevice, disabled && styles.disabled]}
      >
        <View>
          <DeviceIcon {...device} />
          {mark && (
            <CircleIcon
              name={mark.icon}
              size="statusSmall"
              color="white"
              backgroundColor={mark.color}
              style={styles.mark}
            />
          )}
        </View>
        <View style={[styles.treeTexts, (gateway.Name?.length ?? 0) >= LONG_NAME && styles.longName]}>
          <Text type="TEXT_B2" numberOfLines={2} ellipsizeMode="tail">
            {gateway.Name}
          </Text>
          <Text type="TEXT_L11">{mark?.text || `${model?.description ?? ''}${board}`}</Text>
        </View>
      </Touchable>
      {!!gateway.Children?.length && (
        <ButtonIcon
          iconName="forward"
          variant="secondary"
          accessibilityLabel={gateway.Name}
          aria-expanded={showSubGateway}
          onPress={() => setShowSubGateway?.(!showSubGateway)}
          style={[styles.toggle, showSubGateway ? styles.up : styles.down]}
        />
      )}
    </View>
  );
};

/**
 * One radio of a list. A press only calls onCardPress; the radio fills once the caller passes
 * isSelected back.
 */
const Choice = (device: ChoiceProps) => {
  const { gateway, onCardPress, disabled, isSelected = false } = device;
  const color = { color: disabled ? COLORS.PRIMARY_DARK_BLUE_1 : COLORS.BLACK };

  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      disabled={disabled}
      onPress={onCardPress}
      style={[styles.row, styles.apart]}
    >
      <DeviceIcon {...device} />
      <View style={checkIfDeviceIsSubGateway(gateway.CategoryId) ? styles.slaveTexts : styles.choiceTexts}>
        <Text type="TEXT_B2" numberOfLines={1} customStyle={color}>
          {gateway.Name}
        </Text>
        <Text type="TEXT_L11" customStyle={color}>
          {modelOf(device)?.description}
        </Text>
      </View>
      <Icon name={isSelected ? 'selected-radio' : 'empty-radio'} color={disabled ? 'disabled' : 'bluette'} />
    </Touchable>
  );
};

/**
 * Shows a device above a banner with the reason for its state. Icon and colours follow the
 * connection alone, while the text looks at the configuration first. A device that is offline with
 * configured 255 thus gets the red banner with the text "To be set up".
 */
const DeviceInError = (device: DeviceProps) => {
  const { gateway, status, isLocal, onCardPress } = device;
  const { t } = useTranslation();
  const configurationStates = useAppSelector(installationsSelectors.getDeviceModelsConfiguration);
  // With an unknown status this is false, which gives the yellow banner.
  const isOffline = !!status && isDeviceOffline(status);

  // Configuration comes before connection, the reverse of the tree row. An unknown or local device
  // has no reason, and neither has one that is online and configured, so the banner then has no
  // text.
  const tellReason = () => {
    if (!status || isLocal) return undefined;
    if (configurationUnconfigured(status.configured))
      return getGenericDeviceInformation(configurationStates, gateway.ModelId, status.configured);
    return isOffline ? t('INSTALLATION_LIST_ERROR_PAGE.BANNER_DISCONNECTED') : undefined;
  };

  return (
    <>
      <View style={[styles.row, styles.apart]}>
        <DeviceIcon {...device} />
        <Touchable onPress={onCardPress} style={styles.errorTexts}>
          <Text type="TEXT_B2">{gateway.Name}</Text>
          <Text type="TEXT_L11">{modelOf(device)?.description}</Text>
        </Touchable>
        <ButtonIcon iconName="forward" variant="secondary" iconColorCustom="black" onPress={onCardPress} />
      </View>
      <View style={[styles.banner, { backgroundColor: isOffline ? COLORS.RED_LIGHT : COLORS.YELLOW_LIGHT }]}>
        <CircleIcon
          name={isOffline ? 'wifi-off' : 'warning-icon'}
          size="statusSmall"
          color="white"
          backgroundColor={isOffline ? COLORS.RED_NORMAL : COLORS.YELLOW_NORMAL}
          style={styles.bannerIcon}
        />
        <Text type="TEXT_L11" customStyle={styles.bannerText}>
          {tellReason()}
        </Text>
      </View>
    </>
  );
};

/** A device of an installation: in the device tree, in a list to choose from, or in the list of errors. */
export const GatewayCard = memo(
  ({
    gateway,
    deviceModels,
    type,
    status,
    onCardPress,
    isSelected,
    disabled = false,
    isLocal = false,
    showSubGateway,
    setShowSubGateway,
    ...others
  }: GatewayCardProps) => {
    // The remaining props, such as style, go to the outer view and do not reach the layouts.
    const device = { gateway, deviceModels, status, onCardPress, disabled, isLocal };
    return (
      <View {...others}>
        {type === GatewayCardType.NONE && (
          <TreeRow {...device} showSubGateway={showSubGateway} setShowSubGateway={setShowSubGateway} />
        )}
        {type === GatewayCardType.DRAWER && <Choice {...device} isSelected={isSelected} />}
        {type === GatewayCardType.ERROR && <DeviceInError {...device} />}
      </View>
    );
  },
);
// Set by hand, because the arrow function inside memo has no name to show in developer tools.
// Since memo compares props shallowly, a new inline onCardPress renders the card again.
GatewayCard.displayName = 'GatewayCard';

const ICON_SIDE = 36;

/**
 * The mark is 18 wide and moved 6 past the icon's corner, so a third of it hangs outside on each
 * axis. The arrow is one icon turned by 90 degrees: down while the children are hidden, up while
 * they are shown.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  apart: { justifyContent: 'space-between' },
  icon: { width: ICON_SIDE, height: ICON_SIDE },
  mark: { position: 'absolute', right: -6, bottom: -6, width: 18, height: 18 },
  disabled: { opacity: 0.5 },
  treeDevice: { width: '90%', flexShrink: 1, minHeight: 44 },
  treeTexts: { width: '100%', flexShrink: 1 },
  longName: { width: '80%' },
  toggle: { width: 32, height: 32 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
  slaveTexts: { width: '70%', flexShrink: 1 },
  choiceTexts: { width: '75%', flexShrink: 1 },
  errorTexts: { flex: 1, minHeight: 44, justifyContent: 'center' },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN.SMALL,
    marginTop: MARGIN.SMALL,
    padding: PADDING.SMALL,
    borderRadius: 8,
  },
  bannerIcon: { width: 24, height: 24 },
  bannerText: { flex: 1 },
});
