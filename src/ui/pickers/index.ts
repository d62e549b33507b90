// Not exported from `ui/index.ts`: the pickers' libraries are large, and only screens that pick a date or a time need
// them.
export { DateUiPicker } from './DateUiPicker';
export { HoursPickerUiDrawer } from './HoursPickerUiDrawer';
