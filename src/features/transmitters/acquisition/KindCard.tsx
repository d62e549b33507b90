import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ItemCard, PADDING } from '../../../ui';

interface KindCardProps {
  icon: string;
  onPress?: () => void;
  children: ReactNode;
}

/** A kind of board user: its icon in a circle, and some words. */
export const KindCard = ({ icon, onPress, children }: KindCardProps) => (
  <ItemCard
    hasCircle
    leftIcon={icon}
    iconSize="big"
    iconColor="black"
    rightIcon={onPress && 'forward'}
    rightIconSize="medium"
    onPress={onPress}
    style={styles.card}
  >
    {children}
  </ItemCard>
);

const styles = StyleSheet.create({ card: { minHeight: 80, paddingHorizontal: PADDING.DEFAULT } });
