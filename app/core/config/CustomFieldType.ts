export const CustomFieldType = Object.freeze({
  Dropdown: 'dropdown',
  AdvancedDropdown: 'advancedDropdown',
  Singleline: 'singleline',
  Multiline: 'multiline',
  Checkbox: 'checkbox',
  Time: 'time',
  Date: 'date',
} as const);
export type CustomFieldType = (typeof CustomFieldType)[keyof typeof CustomFieldType];
