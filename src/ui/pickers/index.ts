// Apart from the kit's index: their libraries are large, and only the screens that pick a date or a time need them.
export { Calendar, type CalendarProps } from './Calendar';
export { DateUiPicker, type DateUiPickerProps } from './DateUiPicker';
export { HoursPickerUiDrawer, type HoursPickerUiDrawerProps } from './HoursPickerUiDrawer';
export { TimeWheels, type TimeWheelsProps } from './TimeWheels';
