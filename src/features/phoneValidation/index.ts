/** Fields and dialogs for phone numbers that are verified by SMS. */
export { sendSmsCode } from './sendSmsCode'
export { default as ModalValidatePhone } from './ModalValidatePhone.vue'
export { default as ValidatePhone } from './ValidatePhone.vue'
export { default as DialCodeSelect } from './DialCodeSelect.vue'
export { phoneNumberValidation } from './phoneNumberValidation'
export { default as PhoneFields } from './PhoneFields.vue'
export { canPhoneBeSaved, isTestIdentity, nationalNumber, ROMANIA, SHORTEST_NUMBER } from './phoneRules'
export { usePhoneCheck, type PhoneCheck } from './usePhoneCheck'
