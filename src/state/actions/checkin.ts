import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator, withError } from "../plainCreator";
import type { CheckinGuest, CheckinState, EmergencyContactEntry, TravelDocument } from "../shapes/checkin";
import type { Force } from "./Force";

const answer = (response: unknown) => ({ response });

export const refreshOlciData = createAction<Force>("olci/refreshOlciData");
export const getOlciDataSuccess = plainCreator(ACTION_TYPES.GET_OLCI_DATA_SUCCESS, (olciData: CheckinState) => ({
  olciData,
}));
export const getOlciDataFailure = plainCreator(ACTION_TYPES.GET_OLCI_DATA_FAILURE, withError);
/** An index read from a path is a text. */
export const olciGuestSelection = plainCreator(ACTION_TYPES.OLCI_GUEST_SELECTION, (guestIndex: number | string) => ({
  guestIndex,
}));
export const olciDefaultGuestSelection = plainCreator(ACTION_TYPES.OLCI_DEFAULT_GUEST_SELECTION);

export const setGuestInfo = createAction<{ checkinGuests: Partial<CheckinGuest>; successPath: string }>(
  "olci/setGuestInfo",
);
export const setGuestInfoSuccess = plainCreator(ACTION_TYPES.SET_GUEST_INFO_SUCCESS, answer);
export const setGuestInfoFailure = plainCreator(ACTION_TYPES.SET_GUEST_INFO_FAILURE, withError);
export const setTravelDocument = createAction<{
  immigrationDocInfos: TravelDocument;
  placeOfBirth?: string;
  /** The form that is sent: each kind of document has its own. */
  formName?: string;
}>("olci/setTravelDocument");
export const setTravelDocumentSuccess = plainCreator(ACTION_TYPES.SET_TRAVEL_DOCUMENT_SUCCESS, answer);
export const setTravelDocumentFailure = plainCreator(ACTION_TYPES.SET_TRAVEL_DOCUMENT_FAILURE, withError);
export const setEmergencyContact = createAction<{ emergencyContacts: EmergencyContactEntry; successPath: string }>(
  "olci/setEmergencyContact",
);
export const setEmergencyContactSuccess = plainCreator(ACTION_TYPES.SET_EMERGENCY_CONTACT_SUCCESS, answer);
export const setEmergencyContactFailure = plainCreator(ACTION_TYPES.SET_EMERGENCY_CONTACT_FAILURE, withError);
