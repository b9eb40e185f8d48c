/** Error response in the format of the operator's servers. */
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
/** Error for a request that conflicts with an existing booking, e.g. for a seat that is already taken. */
export const conflict = (code: string, message: string) => new HttpError(409, code, message);
