// Apart from the kit's index: their libraries are large, and only the screens that pick a date or a time need them.
export { DateUiPicker } from './DateUiPicker';
export { HoursPickerUiDrawer } from './HoursPickerUiDrawer';
