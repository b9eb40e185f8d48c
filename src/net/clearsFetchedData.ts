import { isAnyOf } from "@reduxjs/toolkit";
import { clearToken, logoutComplete, logoutSuccess } from "#state/actions/account";
import { voyageChangeReset } from "#state/actions/app";

/**
 * Whether the action clears fetched data from the state. The app may then fetch the data again immediately. A sign-out
 * clears data twice, on `logoutSuccess` and on `logoutComplete`, and some requests are sent between the two.
 */
export const clearsFetchedData = isAnyOf(logoutSuccess, logoutComplete, clearToken, voyageChangeReset);
