import { requireString } from "../http/fields";
import { HttpError } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { findAccount, isCrew } from "../world/accounts";
import { getGuestsOnBoard } from "../world/parties";
import { issueResetCode } from "../world/resetCodes";

/** Returns a handler that only crew members may use. */
const createCrewHandler =
  <Response>(handler: (call: SignedInCall) => Response) =>
  (call: SignedInCall) => {
    if (!isCrew(call.account)) throw new HttpError(403, "ZOVID-4003", "Only for the crew");
    return handler(call);
  };

export const crewService: Service = {
  signedIn: {
    "GET /crew/v1.0.0/users": createCrewHandler(({ world }) => [
      { userID: "90000001", firstName: "Hesta", lastName: "Ollrin", cabin: "A012", crewId: "C0001" },
      ...getGuestsOnBoard(world).map(({ id, firstName, lastName, cabin }) => ({
        userID: id,
        firstName,
        lastName,
        cabin,
      })),
    ]),
    "POST /crew/v1.0.0/companyCode/QMR/user/resetPassword": createCrewHandler(({ world, body }) => {
      const guest = findAccount(world, requireString(body, "email"));
      if (!guest) throw new HttpError(404, "ZOVID-5017", "No such account");
      return { data: { confirmationResetCode: issueResetCode(world, guest) } };
    }),
  },
};
