/*
 * Shows a person's full name and email on a card, with room below for extra content such as a
 * status pill. Without `onPress` it serves as plain information, as in ManageLicenses.
 */
import type { ReactNode } from 'react';
import { fullNameOf } from '../../../domain/people';
import { ItemCard, Text } from '../../../ui';
import type { QuotaHolder } from './routes';

interface PersonCardProps {
  user: QuotaHolder;
  onPress?: () => void;
  children?: ReactNode;
}

export const PersonCard = ({ user, onPress, children }: PersonCardProps) => (
  <ItemCard leftIcon="profile" iconColor="black" hasCircle onPress={onPress}>
    <Text type="TEXT_B2" numberOfLines={1}>
      {fullNameOf(user)}
    </Text>
    <Text>{user.email}</Text>
    {children}
  </ItemCard>
);
