import { catchError, map, of } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { editContactInfoSuccess, fetchFccSuccess, loginSuccess, refreshContactInfo } from "#state/actions/account";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import {
  selectAuthToken,
  selectContactInfo,
  selectIsAuthenticated,
  selectTollardId,
  selectUserDetails,
} from "#state/selectors/account";
import type { ContactReply, CreditsAndDeposits } from "#state/shapes/account";
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import { type ContactValues, editContactInfo, fetchFcc, getContactInfoSuccess } from "./actions";
import { holdsContactInfo } from "./model/holdsContactInfo";
import { newEmailAddress } from "./model/newEmailAddress";
import { registrationPath } from "./requests";

const contactPath = `${registrationPath}/contact`;

const newAddress = ({ email }: ContactValues, state: RootState) =>
  newEmailAddress(email, [selectUserDetails(state).userName, selectContactInfo(state).emailAddress]);

const getContactInfo = createApiEpic({
  name: "getContactInfo",
  triggeringActions: [loginSuccess, refreshContactInfo],
  apiPath: contactPath,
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
  apiPath: (_action, state) => fillPath(`${contactPath}/token/:token`, { token: selectAuthToken(state) }),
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
      newEmailAddress: newAddress(payload, state),
      firstName,
      lastName,
      title,
      gender,
    };
    return { headers: mobileJsonHeaders, body };
  },
  // At once, also soon after the last change: held back, it would be lost when the guest goes on to another page.
  options: { filter: (_action, state) => selectIsAuthenticated(state), throttle: { time: 0 } },
  waitingIdentifier: WAITING_FOR.UPDATE_CONTACT_INFO,
  lostReply: ({ payload }, state, { getJson }) => {
    const address = newAddress(payload, state);
    return getJson(contactPath).pipe(
      map((reply) => {
        const { userInformation, emailAddress } = reply as ContactReply;
        const entered = { ...payload, email: address || emailAddress };
        return holdsContactInfo({ ...userInformation, emailAddress }, entered) && (reply as ContactReply);
      }),
      // With the old address its sign-in may have ended, too.
      catchError((error: ApiError) => {
        if (!address || error.status !== 401) throw error;
        return of({ userInformation: selectContactInfo(state), emailAddress: address });
      }),
    );
  },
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
