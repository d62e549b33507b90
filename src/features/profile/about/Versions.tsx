/*
 * Lists the version of the app, its build and the version of the local data model, each as a title
 * with its value in a pill. The first two are plain values of the installed app, while the third
 * is asked from a platform service that may fail.
 */
import { StyleSheet, View } from 'react-native';
import type { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { boardServices } from '../../../platform/boardServices';
import { installedApp } from '../../../platform/installedApp';
import { warning } from '../../../platform/logger';
import { COLORS, MARGIN, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { UserProfileStackProps } from '../routes';

/**
 * A long value is cut to one line, and the pill takes at most 60% of the row's width, so the title
 * keeps some room.
 */
const RoundedBgText = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <Text type="TEXT_L8" numberOfLines={1}>
      {text}
    </Text>
  </View>
);

const RoundedBgTextInfoRow = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.row}>
    <Text type="TEXT_B2" numberOfLines={1} customStyle={styles.title}>
      {title}
    </Text>
    <RoundedBgText text={value} />
  </View>
);

/**
 * Called while the screen renders, and again in each render, since nothing keeps the result. An
 * error thrown here would break the whole screen, so it is logged and only this row goes without
 * its version.
 */
const readDataModelVersion = () => {
  try {
    return boardServices.getCurrDataXmlVersion();
  } catch (failure) {
    warning({ file: 'Versions', functionName: 'readDataModelVersion' }, failure);
    return '';
  }
};

export const Versions = ({ navigation }: UserProfileStackProps<UserProfileStackScreen.VERSIONS>) => {
  const { t } = useTranslation();

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('USER_PROFILE_HOME.SW_VERSIONS')} onBackPress={navigation.goBack} />}
    >
      <RoundedBgTextInfoRow title={t('SW_VERSIONS.APP_VERSION')} value={installedApp.version} />
      <RoundedBgTextInfoRow title={t('SW_VERSIONS.BUILD_VERSION')} value={installedApp.build} />
      <RoundedBgTextInfoRow title={t('SW_VERSIONS.LOCAL_DATA_MODEL_VERSION')} value={readDataModelVersion()} />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    marginHorizontal: MARGIN.DEFAULT,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.PRIMARY_DARK_BLUE_10,
  },
  title: { flex: 1 },
  pill: {
    minHeight: 32,
    maxWidth: '60%',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 12,
    backgroundColor: COLORS.PRIMARY_DARK_BLUE_6_OPACITY_08,
  },
});
