import { readFileSync } from "node:fs";
import { requireString } from "../http/fields";
import { badRequest } from "../http/HttpError";
import type { Service } from "../http/Service";
import { memoizePerWorld } from "../world/World";
import { requireGuestBooking, requireOwnBooking } from "./access";

interface Photo {
  fidelioId: string;
  base64Image: string;
}

/** At first, there is one photo, which was taken on a guest's previous voyage. */
const getPhotos = memoizePerWorld((): Photo[] => [
  { fidelioId: "70018502", base64Image: readFileSync(new URL("../pictures/portrait.jpg", import.meta.url), "base64") },
]);

/** Start of every JPEG file, encoded in Base64. */
const BASE64_JPEG = /^\/9j\//;

/** Photos that the crew use to identify guests at the gangway. A new photo doesn't delete the guest's previous ones. */
export const securityPhotoService: Service = {
  signedIn: {
    "GET /checkin/v1.0.0/companyCode/QMR/photo/booking": (call) => {
      const { party } = requireOwnBooking(call, call.query.booking);
      return getPhotos(call.world).filter(({ fidelioId }) => party.some(({ id }) => id === fidelioId));
    },
    "POST /checkin/v1.0.0/companyCode/QMR/photo": (call) => {
      const fidelioId = requireString(call.body, "fidelioId");
      const base64Image = requireString(call.body, "base64Image");
      requireGuestBooking(call, fidelioId);
      if (!BASE64_JPEG.test(base64Image)) throw badRequest("The photo isn't a JPEG");
      getPhotos(call.world).push({ fidelioId, base64Image });
      return { fidelioId };
    },
  },
};
