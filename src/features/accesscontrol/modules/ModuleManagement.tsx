/*
 * Shows a panel's modules with the first one fixed at the top and the others as rows that can be
 * dragged. `useModule` supplies the list; a drop goes back to it through `onOrderChange`, and a
 * pull on the list through `fetchModules`. The header's status card sets `isTaskActive`, which
 * removes the add button and disables the sorting while a task runs. A press on a row opens that
 * module's own screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import type { VykaModule } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonIcon,
  COLORS,
  FLOAT_ADD_BUTTON_VIEW_STYLE,
  FLOATING_BUTTON_SPACE,
  ScreenContainer,
  ShortSeparator,
} from '../../../ui';
import { type DragProps, SortableList } from '../../../ui/sortable/SortableList';
import type { VykaStackProps } from '../routes';
import { useShownList } from '../shared/useCurrentList';
import { GatewayDetailHeader } from '../status/GatewayDetailHeader';
import { useGatewayDetailsStatus } from '../status/useGatewayDetailsStatus';
import { useModule } from './useModule';
import { VYKAModuleItem } from './VYKAModuleItem';

/**
 * The key follows the module and not its place, so a row keeps its identity when the order
 * changes.
 */
const keyOf = ({ id }: VykaModule) => String(id);

/** The modules of the panel from top to bottom. The cloud lists the main module first, and it cannot be moved. */
export const ModuleManagement = ({
  navigation,
  route: { params },
}: VykaStackProps<VykaStackScreen.MODULE_MANAGEMENT>) => {
  const { device } = params;
  const { t } = useTranslation();
  // A stack keeps this screen mounted beneath the ones opened from it. The spinner therefore also
  // asks for focus, so that a load started elsewhere does not show it here.
  const isFocused = useIsFocused();
  const [isTaskActive, setTaskActive] = useState(false);
  useGatewayDetailsStatus(device);
  const { loader, moduleList, fetchModules, onOrderChange } = useModule({ deviceId: device.id });
  useShownList('module');
  // The main module is left out, so an index in this list is one lower than in `moduleList`.
  // `onMove` adds it back: an add-on dropped at index 2 here is passed on as 3. The memo keeps the
  // same array between renders until the modules change, whereas `slice` alone would make a new
  // one each time.
  const addOns = useMemo(() => moduleList.slice(1), [moduleList]);

  // The module is missing when the top row is drawn before the list has loaded; a press then does
  // nothing.
  const configure = (module?: VykaModule) =>
    module && navigation.navigate(VykaStackScreen.MODULE_CONFIGURATION, { ...params, moduleId: module.id });

  // Serves both the header and the sortable rows. The header calls it without `drag`, which leaves
  // the main module without drag props.
  const row = (module?: VykaModule, drag?: DragProps) => (
    <View style={styles.row}>
      <VYKAModuleItem item={module} onPress={configure} {...drag} />
      <ShortSeparator />
    </View>
  );

  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <GatewayDetailHeader
          device={device}
          title={t('VYKA_MODULE.TITLE')}
          onPressBack={navigation.goBack}
          showStatusTask
          statusCardProps={{ deviceId: device.id, onVYKACTaskInProgressChanged: setTaskActive }}
        />
      }
      stickyFooter={
        !isTaskActive && (
          <ButtonIcon
            iconName="add"
            onPress={() => navigation.navigate(VykaStackScreen.MODULE_ADD, params)}
            style={styles.add}
          />
        )
      }
    >
      <SortableList
        header={row(moduleList[0])}
        items={addOns}
        keyOf={keyOf}
        renderRow={row}
        disabled={isTaskActive}
        onMove={(ordered, index) => onOrderChange(ordered[index].id, index + 1)}
        refreshControl={<RefreshControl refreshing={loader && isFocused} onRefresh={() => fetchModules()} />}
        rowsStyle={styles.rows}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  rows: { paddingBottom: FLOATING_BUTTON_SPACE },
  // Opaque, so that a dragged row covers the rows below it.
  row: { backgroundColor: COLORS.WHITE },
  add: { ...FLOAT_ADD_BUTTON_VIEW_STYLE, width: 52, height: 52 },
});
