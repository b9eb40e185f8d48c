// Some of the operator's services answer only to a client that they know, each to its own.

export const jsonHeaders = { "Content-Type": "application/json" };
export const mobileHeaders = { "Client-Id": "mobile" };
export const mobileJsonHeaders = { ...mobileHeaders, ...jsonHeaders };
export const shipHeaders = { "Client-Id": "ship" };
export const shipJsonHeaders = { ...shipHeaders, ...jsonHeaders };
