/** An answer that isn't ok, worded as the operator's servers do. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly optionalData?: Record<string, string>,
  ) {
    super(message);
  }

  get body() {
    return { secondaryStatusCode: this.code, message: this.message, optionalData: this.optionalData };
  }
}

export const notFound = (what: string) => new HttpError(404, "ZOVID-4004", `${what} not found`);
export const badRequest = (message: string) => new HttpError(400, "ZOVID-9998", message);
/** What the guest wants doesn't go with what is booked, or is taken. */
export const conflict = (code: string, message: string) => new HttpError(409, code, message);
