// Some of the operator's services only respond to a certain `Client-Id`.

export const jsonHeaders = { "Content-Type": "application/json" };
export const mobileHeaders = { "Client-Id": "mobile" };
export const mobileJsonHeaders = { ...mobileHeaders, ...jsonHeaders };
export const shipHeaders = { "Client-Id": "ship" };
export const shipJsonHeaders = { ...shipHeaders, ...jsonHeaders };
