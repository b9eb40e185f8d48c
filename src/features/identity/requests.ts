import type { ApiError } from "#core/ApiError";
import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";
import { mobileHeaders } from "#net/headers";
import { loginSuccess } from "#state/actions/account";
import { crewLoginSuccess } from "#state/actions/crew";

// What several of the requests about a guest's account have in common.

export const signInPath = fillPath("/authentication/v3.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
export const registrationPath = fillPath("/registration/v2.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
/** Says whether the e-mail address in the query has an account. */
export const verifyEmailPath = `${registrationPath}/mycruise/verify`;

export const getTokenPath = (token?: string) =>
  fillPath("/authentication/v2.0.0/companyCode/:companyCode/:token", { companyCode: FLEET_CODE, token });

/** Who has signed in meanwhile stays: a late answer mustn't bring another guest, or the one of before back. */
export const signInSuccessActions = [loginSuccess, crewLoginSuccess];

export const signInHeaders = { ...mobileHeaders, "Content-Type": "application/x-www-form-urlencoded;charset=UTF-8" };

/**
 * What is typed at a sign-in goes out in headers, and none takes a letter such as "€": the request fails without being
 * sent. Nobody has such a login, so the guest reads what the servers say of a wrong one, by its code.
 */
export const replaceUnsendableLoginError = (
  error: ApiError,
  code: string,
  ...typed: (string | undefined)[]
): ApiError => (/[^\0-\xff]/.test(typed.join("")) ? { ...error, data: { secondaryStatusCode: code } } : error);
