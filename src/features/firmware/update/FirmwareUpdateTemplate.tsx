/*
 * Lays out an update screen: headline, release details, file rows or an explanation in the
 * scrolling part, and one button below it. It holds no selection and starts nothing itself. The
 * caller passes the index and the flags in, and gets row presses and the start of the update back
 * through callbacks. `hasAvailableUpdate` and `obstacle` together decide which texts appear, and
 * `recoveryMode` reduces the content to the rows.
 */
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, ChoiceMark, COLORS, Icon, MARGIN, PADDING, Text, Touchable, useConfirmation } from '../../../ui';

/**
 * Each value is also the last part of a translation key under `FIRMWARE_UPDATE_TEMPLATE`, so a new
 * value needs a text there.
 */
export type Obstacle = 'NOT_DOWNLOADED' | 'NO_RELEASE_KNOWN' | 'VERSION_NOT_READ';

interface FirmwareUpdateTemplateProps extends ViewProps {
  /** The version in the title. By default that of the first file */
  fwVersion?: string;
  /**
   * The first file supplies the version, date and notes above the rows, whichever file is
   * selected.
   */
  downloadFileDataList?: DownloadFileData[];
  /**
   * Chooses between the release with its rows and the explanation. It does not disable the button;
   * the caller does that with `updateButtonDisabled`.
   */
  hasAvailableUpdate?: boolean;
  /** Why no update is offered, unless the device is up to date */
  obstacle?: Obstacle;
  /** The property of a file that its row shows */
  label?: 'filename' | 'fwRelease';
  /**
   * Hides the rows only. The release details stay.
   */
  hideList?: boolean;
  /**
   * Position in `downloadFileDataList`. Undefined means that no row is marked.
   */
  selectedIndex?: number;
  onSelectedFile?: (index: number) => void;
  /**
   * Ignored in recovery mode, where the button says `GLOBAL.GO_ON`.
   */
  updateButtonLabel?: string;
  updateButtonDisabled?: boolean;
  /**
   * When false, a press calls `onStartUpdateConfirmed` at once, for callers that ask or check in
   * their own way.
   */
  showConfirmDrawer?: boolean;
  onStartUpdateConfirmed?: () => void;
  /** Shows only the list, to pick a release. */
  recoveryMode?: boolean;
}

/**
 * An explicit `fwVersion` wins over the file's release. With neither, the heading has only the
 * word for "version".
 */
const Release = ({ fwVersion, file }: { fwVersion?: string; file?: DownloadFileData }) => {
  const { t } = useTranslation();
  const language = useAppSelector(settingsSelectors.getAppLanguageCodeFormattedBE);
  // Notes are stored by language code. If there is no file, or no note in the app's language, the
  // whole notes section is left out.
  const note = file?.fwReleaseNote?.[language];

  return (
    <View style={styles.release}>
      <Text type="TEXT_H4" role="heading">{`${t('GLOBAL.VERSION')} ${fwVersion ?? file?.fwRelease ?? ''}`}</Text>
      {!!file?.releaseDate && <Text type="TEXT_L11">{file.releaseDate}</Text>}
      {!!note && (
        <>
          <Text type="TEXT_L6" role="heading" customStyle={styles.notes}>
            {t('FIRMWARE_VERSION_DETAIL.TITLE')}
          </Text>
          <Text>{note}</Text>
        </>
      )}
    </View>
  );
};

/** Without `onPress` the row cannot be selected. */
const FileRow = ({ text, isSelected, onPress }: { text: string; isSelected: boolean; onPress?: () => void }) => {
  // Shared by both variants, so that a row looks the same whether or not it can be selected, apart
  // from the radio mark.
  const content = (
    <>
      <Icon name="document" size="big" color="gray" />
      <Text type="TEXT_L7" customStyle={styles.filename}>
        {text}
      </Text>
    </>
  );
  // A plain view has no radio role, so a screen reader does not announce a choice where there is
  // none.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable role="radio" aria-checked={isSelected} onPress={onPress} style={styles.row}>
      {content}
      <ChoiceMark type="radio" selected={isSelected} />
    </Touchable>
  );
};

/** The content of every update screen. The part above its button scrolls. */
export const FirmwareUpdateTemplate = ({
  fwVersion,
  downloadFileDataList: files = [],
  hasAvailableUpdate = false,
  obstacle,
  label = 'filename',
  hideList = false,
  selectedIndex,
  onSelectedFile,
  updateButtonLabel,
  updateButtonDisabled,
  showConfirmDrawer = true,
  onStartUpdateConfirmed,
  recoveryMode = false,
  style,
  ...others
}: FirmwareUpdateTemplateProps) => {
  const { t } = useTranslation();
  const confirm = useConfirmation();
  // Drops the press event, and gives `confirm` a function even when the caller passed no handler.
  const start = () => onStartUpdateConfirmed?.();

  // Outside recovery, no update and no obstacle gives the "latest version" headline plus
  // `NO_UPDATE_AVAILABLE`. `NOT_DOWNLOADED` gives the "update available" headline plus its own
  // text. The other two obstacles get no headline, since it is not known whether the device is up
  // to date. Rows can be pressed only from two files on: with one file there is nothing to choose.
  return (
    <View {...others} style={[styles.template, style]}>
      <ScrollView bounces={false} style={styles.template} contentContainerStyle={styles.content}>
        {!recoveryMode && (hasAvailableUpdate || obstacle === 'NOT_DOWNLOADED') && (
          <Text type="TEXT_L6">{t('FIRMWARE_UPDATE_TEMPLATE.UPDATE_AVAILABLE')}</Text>
        )}
        {!recoveryMode && !hasAvailableUpdate && !obstacle && (
          <Text type="TEXT_L6">{t('FIRMWARE_UPDATE_TEMPLATE.LATEST_VERSION')}</Text>
        )}
        {hasAvailableUpdate && !recoveryMode && <Release fwVersion={fwVersion} file={files[0]} />}
        {hasAvailableUpdate &&
          !hideList &&
          files.map((file, index) => (
            <FileRow
              key={file.downloadFileOptions.toFile}
              text={file[label]}
              isSelected={index === selectedIndex}
              onPress={files.length > 1 ? () => onSelectedFile?.(index) : undefined}
            />
          ))}
        {!hasAvailableUpdate && (
          <Text customStyle={styles.notes}>{t(`FIRMWARE_UPDATE_TEMPLATE.${obstacle ?? 'NO_UPDATE_AVAILABLE'}`)}</Text>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <ButtonText
          leftIcon={recoveryMode ? undefined : 'download'}
          disabled={updateButtonDisabled}
          onPress={showConfirmDrawer ? () => confirm(start) : start}
        >
          {recoveryMode ? t('GLOBAL.GO_ON') : (updateButtonLabel ?? t('GLOBAL.UPDATE'))}
        </ButtonText>
      </View>
    </View>
  );
};

/**
 * `template` serves both the outer view and the scroll view. Growing keeps the footer at the
 * bottom when the content is short, and shrinking makes long content scroll instead of pushing the
 * button off the screen.
 */
const styles = StyleSheet.create({
  template: { flexGrow: 1, flexShrink: 1 },
  content: { padding: PADDING.DEFAULT },
  release: { gap: 4, marginVertical: MARGIN.DEFAULT },
  notes: { marginTop: MARGIN.SMALL },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: PADDING.SMALL,
    borderBottomWidth: 1,
    borderColor: COLORS.SEPARATOR,
  },
  filename: { flex: 1 },
  footer: { padding: PADDING.DEFAULT, paddingTop: PADDING.SMALL },
});
