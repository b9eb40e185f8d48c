// Some of the operator's services only accept requests with a specific `Client-Id`.

export const jsonHeaders = { "Content-Type": "application/json" };
export const mobileHeaders = { "Client-Id": "mobile" };
export const mobileJsonHeaders = { ...mobileHeaders, ...jsonHeaders };
export const shipHeaders = { "Client-Id": "ship" };
export const shipJsonHeaders = { ...shipHeaders, ...jsonHeaders };
