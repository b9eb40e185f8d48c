import { catchError, map, of } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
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
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import type { ContactInfoResponse, CreditsAndDeposits } from "#state/types/account";
import { editContactInfo, fetchFcc, getContactInfoSuccess, updateContactInfoAction } from "../actions";
import { registrationPath } from "../requests";
import { getContactChanges, toContactFormValues } from "./getContactChanges";

const contactPath = `${registrationPath}/contact`;

const toContactInfo = ({ userInformation, emailAddress }: ContactInfoResponse) => ({
  ...userInformation,
  emailAddress,
});

const showContactUpdateError = (_error: ApiError, state: RootState, _action: unknown, { getIntl }: EpicDependencies) =>
  openErrorToastMessage(getIntl(state).formatMessage(appMessages.cannotUpdateContactInfo));

const isSignedIn = (_action: unknown, state: RootState) => selectIsAuthenticated(state);

const getContactInfo = createApiEpic({
  name: "getContactInfo",
  triggeringActions: [loginSuccess, refreshContactInfo],
  apiPath: contactPath,
  options: { filter: isSignedIn },
  // If the guest saves changes while this request is running, its response may not contain them.
  cancellingActions: [editContactInfoSuccess],
  waitingIdentifier: "GET_CONTACT_INFO",
  successActionCreator: (contact: ContactInfoResponse) => getContactInfoSuccess(contact),
  // The credit card application waits for this action, so dispatch it even if the request has failed or was cancelled.
  onCompleteActionCreator: () => instantCreditApplicationActions.setFetchedContact(true),
});

/**
 * Loads the latest contact details before a change is saved. The save must contain all values, and the server may have
 * newer versions of the values that the guest hasn't changed.
 */
const getContactInfoToUpdateEpic = createApiEpic({
  name: "getContactInfoToUpdate",
  triggeringActions: [editContactInfo],
  apiPath: contactPath,
  options: { filter: isSignedIn, triggeredBy: "guest" },
  successActionCreator: (contact: ContactInfoResponse, state, { payload }) => {
    const latestValues = toContactFormValues(toContactInfo(contact), selectUserDetails(state));
    return updateContactInfoAction({ ...latestValues, email: "", ...payload });
  },
  failureActionCreator: showContactUpdateError,
});

const updateContactInfo = createApiEpic({
  name: "updateContactInfo",
  triggeringActions: [updateContactInfoAction],
  type: "postJson",
  apiPath: (_action, state) => fillPath(`${contactPath}/token/:token`, { token: selectAuthToken(state) }),
  apiOptions: ({ payload }, state) => {
    const { addressLine1, addressLine2, city, state: province, postalCode, country, phoneNumber } = payload;
    const { email, firstName, lastName, title, gender } = payload;
    const body = {
      email: selectUserDetails(state).userName,
      addressLine1,
      addressLine2,
      city,
      state: province,
      postalCode,
      countryCode: country,
      phoneNumber,
      newEmailAddress: email,
      firstName,
      lastName,
      title,
      gender,
    };
    return { headers: mobileJsonHeaders, body };
  },
  // The app sends this request after `getContactInfoToUpdate`. Don't throttle it, or a change could be lost.
  options: { filter: isSignedIn, triggeredBy: "app", throttle: { time: 0 } },
  waitingIdentifier: WAITING_FOR.UPDATE_CONTACT_INFO,
  lostReply: ({ payload }, state, { getJson }) =>
    getJson(contactPath).pipe(
      map((response) => {
        const contact = response as ContactInfoResponse;
        const unsavedChanges = getContactChanges(payload, toContactInfo(contact), selectUserDetails(state));
        return Object.keys(unsavedChanges).length === 0 && contact;
      }),
      // The email address is also the login, so changing it may have signed the guest out. In that case, a 401 means
      // that the change was saved.
      catchError((error: ApiError) => {
        if (!payload.email || error.status !== 401) throw error;
        return of({ userInformation: selectContactInfo(state), emailAddress: payload.email });
      }),
    ),
  successActionCreator: (contact: ContactInfoResponse, _state, { payload: { email } }) => [
    editContactInfoSuccess(contact),
    formActions.stopSubmit(FORM_NAMES.EDIT_CONTACT_INFO),
    // The email address is also the user name, so the guest must sign in again.
    email && routerReplace("/logout", { target: "/login", emailAddress: email }),
  ],
  failureActionCreator: showContactUpdateError,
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

export const epics = [getContactInfo, getContactInfoToUpdateEpic, updateContactInfo, fetchFCC];
