import type { Account } from "../world/accounts";
import type { Session } from "../world/sessions";
import type { World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

export interface Call {
  world: World;
  root: RequestTarget["root"];
  /** Decoded path parameters. */
  params: Record<string, string>;
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** Fields of the JSON or form body. An empty object if the request has no body. */
  body: Record<string, unknown>;
  /** Marks the request in the log as one that the app should never send. */
  markNeverExpected: () => void;
}

export interface SignedInCall extends Call {
  session: Session;
  account: Account;
}

/**
 * Request handlers by method and path, e.g. "GET /shipinfo/v1.0.0/ship". The return value is sent as JSON. If it is
 * undefined, the response has status 204 and no body.
 */
type Handlers<C> = Record<string, (call: C) => unknown>;

export interface Service {
  /** Defaults to "guest". */
  area?: RequestTarget["area"];
  /** Requests that don't need a token. */
  open?: Handlers<Call>;
  signedIn?: Handlers<SignedInCall>;
  /** Requests that the operator's servers support, but that the app should never send. */
  neverExpected?: string[];
}

/** Response that isn't JSON. */
export class FileResponse {
  constructor(
    readonly type: string,
    readonly content: string | Buffer,
    readonly headers: Record<string, string> = {},
  ) {}
}
