import { StyleSheet } from 'react-native';
import { COLORS, MARGIN, PADDING } from '../../../ui';

/** Shared by the rows of `VYKAModuleItem` and `VYKAModuleCounterItem` */
export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN.DEFAULT,
    paddingVertical: PADDING.SMALL,
    paddingHorizontal: '5%',
  },
  texts: { flex: 1 },
  secondLine: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
