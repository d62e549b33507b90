import { useTranslation } from '../../../i18n/i18n';
import { DeleteDrawer, useBottomSheet } from '../../../ui';
import { ADD_ON_KINDS } from './moduleKinds';

export const useAddModuleConfig = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  return {
    moduleData: ADD_ON_KINDS.map(({ type, name, iconName }) => ({ id: type, type, iconName, text: t(name) })),

    confirmDrawer: (add: () => void) =>
      open({
        content: (
          <DeleteDrawer
            title={t('GATEWAY_INFO.INFORMATION_PLACEHOLDER')}
            description={t('VYKA_MODULE_CONFIGURATION.ADD_DESCRIPTION')}
            buttonLabel={t('GLOBAL.ADD')}
            hideIcon
            onCloseAction={close}
            onDeletePress={() => {
              add();
              close();
            }}
          />
        ),
      }),
  };
};
