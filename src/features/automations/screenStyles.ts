import { StyleSheet } from 'react-native';
import { COLORS, PADDING } from '../../ui';

/** Styles that the screens of an automation share. */
export const screenStyles = StyleSheet.create({
  page: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: PADDING.DEFAULT },
  centred: { textAlign: 'center' },
  switchRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: PADDING.DEFAULT },
  switchText: { flex: 1 },
  list: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
  /** A row between thin lines */
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    paddingHorizontal: 0,
    backgroundColor: COLORS.WHITE,
  },
  rowText: { flex: 1, paddingVertical: 12 },
  disabled: { opacity: 0.5 },
});
