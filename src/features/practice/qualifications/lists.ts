import type { KindName } from './kinds'
import QualificationList from './QualificationList.vue'

/** A component of its own for each kind, so that the router never hands one list's instance to another. */
const listOf = (kindName: KindName) => ({
  ...QualificationList,
  props: { ...QualificationList.props, kindName: { type: String, default: kindName } },
})

export const EducationList = listOf('education')
export const LicenceList = listOf('licences')
export const MembershipList = listOf('memberships')
