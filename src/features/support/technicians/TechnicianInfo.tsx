/*
 * Shows a technician's name beside an icon, followed by company, mail and phone, where a field
 * that is missing or empty gets no row of its own. The other view props go to the outer `View`, so
 * the caller decides on position and spacing.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { fullNameOf } from '../../../domain/people';
import type { Technician } from '../../../domain/records/people';
import { CircleIcon, COLORS, CopyText, PADDING, Text } from '../../../ui';

/** The technician whom a search has found. */
export const TechnicianInfo = ({ data, ...others }: ViewProps & { data?: Technician }) => (
  <View {...others}>
    <View style={styles.row}>
      <CircleIcon name="technician" size="statusBig" color="gray" backgroundColor={COLORS.BG_GREY} />
      <Text type="TEXT_H4" numberOfLines={3} customStyle={styles.name}>
        {fullNameOf(data)}
      </Text>
    </View>
    {!!data?.companyName && <CopyText type="copy-grey" text={data.companyName} />}
    {!!data?.email && <CopyText type="copy-grey" text={data.email} />}
    {!!data?.phone && <CopyText type="copy-grey" text={data.phone} />}
  </View>
);

/**
 * The name takes the width left beside the icon, so a long one wraps there instead of pushing the
 * row wider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT },
  name: { flex: 1 },
});
