import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import {
  editContactInfo,
  editContactInfoSuccess,
  fetchFcc,
  fetchFccSuccess,
  getContactInfoSuccess,
  loginSuccess,
  refreshContactInfo,
} from "#state/actions/account";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage } from "#state/actions/toasts";
import {
  selectAuthToken,
  selectContactInfo,
  selectIsAuthenticated,
  selectTollardId,
  selectUserDetails,
} from "#state/selectors/account";
import type { ContactReply, CreditsAndDeposits } from "#state/shapes/account";
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import { newEmailAddress } from "./model/newEmailAddress";
import { jsonHeaders, mobileHeaders, registrationPath } from "./requests";

const getContactInfo = createApiEpic({
  name: "getContactInfo",
  triggeringActions: [loginSuccess, refreshContactInfo],
  apiPath: `${registrationPath}/contact`,
  options: { filter: (_action, state) => selectIsAuthenticated(state) },
  waitingIdentifier: "GET_CONTACT_INFO",
  successActionCreator: (contact: ContactReply) => [
    getContactInfoSuccess(contact),
    instantCreditApplicationActions.setFetchedContact(true),
  ],
  failureActionCreator: () => instantCreditApplicationActions.setFetchedContact(true),
});

const updateContactInfo = createApiEpic({
  name: "updateContactInfo",
  triggeringActions: [editContactInfo],
  type: "postJson",
  apiPath: (_action, state) => fillPath(`${registrationPath}/contact/token/:token`, { token: selectAuthToken(state) }),
  apiOptions: ({ payload }, state) => {
    const { userName } = selectUserDetails(state);
    const { addressLine1, addressLine2, city, state: province, postalCode, country, phoneNumber } = payload;
    const { firstName, lastName, title, gender } = payload;
    const body = {
      email: userName,
      addressLine1,
      addressLine2,
      city,
      state: province,
      postalCode,
      countryCode: country,
      phoneNumber,
      newEmailAddress: newEmailAddress(payload.email, [userName, selectContactInfo(state).emailAddress]),
      firstName,
      lastName,
      title,
      gender,
    };
    return { headers: jsonHeaders, body };
  },
  options: { filter: (_action, state) => selectIsAuthenticated(state) },
  waitingIdentifier: WAITING_FOR.UPDATE_CONTACT_INFO,
  successActionCreator: (contact: ContactReply, _state, { payload, meta }) => [
    editContactInfoSuccess(contact),
    formActions.stopSubmit(FORM_NAMES.EDIT_CONTACT_INFO),
    meta.logout && routerReplace("/logout", { target: "/login", emailAddress: payload.email }),
  ],
  failureActionCreator: (_error, state, _action, { getIntl }) =>
    openErrorToastMessage(getIntl(state).formatMessage(appMessages.cannotUpdateContactInfo)),
});

const fetchFCC = createApiEpic({
  name: "fetchFCC",
  triggeringActions: [fetchFcc],
  apiPath: (_action, state) =>
    fillPath("/guest/v1.0.0/fcc/companyCode/:code/tollardId/:id", { code: FLEET_CODE, id: selectTollardId(state) }),
  apiOptions: { headers: mobileHeaders },
  options: { filter: (_action, state) => !!selectTollardId(state) },
  successActionCreator: (result: CreditsAndDeposits) => fetchFccSuccess(result),
});

export const epics = [getContactInfo, updateContactInfo, fetchFCC];
