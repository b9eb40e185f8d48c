import type { Account } from "../world/accounts";
import type { Session } from "../world/sessions";
import type { World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

export interface Call {
  world: World;
  root: RequestTarget["root"];
  /** Names of the path, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** Fields of a JSON or form body; empty without one. */
  body: Record<string, unknown>;
  /** Notes in the list of requests that the app has no business asking this. */
  markNeverExpected: () => void;
}

export interface SignedInCall extends Call {
  session: Session;
  account: Account;
}

/** By method and path: "GET /shipinfo/v1.0.0/ship". What a call answers is sent as JSON, nothing as 204. */
type Handlers<C> = Record<string, (call: C) => unknown>;

export interface Service {
  /** "guest" unless given. */
  area?: RequestTarget["area"];
  /** Answered without a token. */
  open?: Handlers<Call>;
  signedIn?: Handlers<SignedInCall>;
  /** The server has them, the app must not send them. */
  neverExpected?: string[];
}

/** An answer that isn't JSON. */
export class FileResponse {
  constructor(
    readonly type: string,
    readonly content: string | Buffer,
    readonly headers: Record<string, string> = {},
  ) {}
}
