import type { ApiError } from "#core/ApiError";
import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";
import { mobileHeaders } from "#net/headers";
import { loginSuccess } from "#state/actions/account";
import { crewLoginSuccess } from "#state/actions/crew";

// Paths and headers for the server calls that concern a guest's account.

export const signInPath = fillPath("/authentication/v3.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
export const registrationPath = fillPath("/registration/v2.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
/** Path of the request that checks whether an email address has an account. */
export const verifyEmailPath = `${registrationPath}/mycruise/verify`;

export const getTokenPath = (token?: string) =>
  fillPath("/authentication/v2.0.0/companyCode/:companyCode/:token", { companyCode: FLEET_CODE, token });

/**
 * Actions that cancel a running sign-in or token request. If someone has signed in since, a late response must not
 * replace that guest.
 */
export const signInSuccessActions = [loginSuccess, crewLoginSuccess];

export const signInHeaders = { ...mobileHeaders, "Content-Type": "application/x-www-form-urlencoded;charset=UTF-8" };

/**
 * Replaces the error for a login that couldn't be sent. Logins are sent in request headers, which can't contain
 * characters such as "€". No valid login contains them, so the guest gets the same error as for a wrong login. `code`
 * is the server's code for that error.
 */
export const replaceUnsendableLoginError = (
  error: ApiError,
  code: string,
  ...typed: (string | undefined)[]
): ApiError => (/[^\0-\xff]/.test(typed.join("")) ? { ...error, data: { secondaryStatusCode: code } } : error);
