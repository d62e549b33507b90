/**
 * Names the action types of the operations on KEYs and automations; the reducers add `/pending`,
 * `/fulfilled` and `/rejected` to these strings, so both sides must take them from here.
 */
export const TECHNICIAN_QIRO_KEY_ACTIONS = {
  CREATE_AUTOMATION: 'technician_qiro_key/create-automation',
  DELETE_INSTALLATION: 'technician_qiro_key/delete-installation',
  EDIT_INSTALLATION: 'technician_qiro_key/edit-installation',
  EDIT_AUTOMATION: 'technician_qiro_key/edit-automation',
  FETCH_AUTOMATION_SETTINGS: 'technician_qiro_key/fetch-automation-settings',
  WRITE_AUTOMATION_SETTINGS: 'technician_qiro_key/write-automation-settings',
  AUTODETECT_QIRO_KEY: 'technician_qiro_key/autodetect-qiro-key',
  EDIT_GATEWAY: 'technician_qiro_key/edit-gateway',
} as const;
