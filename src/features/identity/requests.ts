import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";

// What several of the requests about a guest's account have in common.

export const signInPath = fillPath("/authentication/v3.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
export const registrationPath = fillPath("/registration/v2.0.0/companyCode/:companyCode", { companyCode: FLEET_CODE });
/** Says whether the e-mail address in the query has an account. */
export const verifyAddressPath = `${registrationPath}/mycruise/verify`;

export const tokenPath = (token?: string) =>
  fillPath("/authentication/v2.0.0/companyCode/:companyCode/:token", { companyCode: FLEET_CODE, token });

export const mobileHeaders = { "Client-Id": "mobile" };
export const jsonHeaders = { ...mobileHeaders, "Content-Type": "application/json" };
export const signInHeaders = { ...mobileHeaders, "Content-Type": "application/x-www-form-urlencoded;charset=UTF-8" };
