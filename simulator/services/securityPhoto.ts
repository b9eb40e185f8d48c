import { readFileSync } from "node:fs";
import { textField } from "../frame/fields";
import { badRequest } from "../frame/refusal";
import type { Service } from "../frame/Service";
import { perWorld } from "../world/World";
import { bookingFor, ownBooking } from "./access";

interface Photo {
  fidelioId: string;
  base64Image: string;
}

/** One guest has had his taken on the last voyage. */
const photosOf = perWorld((): Photo[] => [
  { fidelioId: "70018502", base64Image: readFileSync(new URL("../pictures/portrait.jpg", import.meta.url), "base64") },
]);

/** How every JPEG begins. */
const JPEG = /^\/9j\//;

/** The photos by which the crew at the gangway knows who comes. All that were ever taken are kept. */
export const securityPhoto: Service = {
  signedIn: {
    "GET /checkin/v1.0.0/companyCode/QMR/photo/booking": (call) => {
      const { party } = ownBooking(call, call.query.booking);
      return photosOf(call.world).filter(({ fidelioId }) => party.some(({ id }) => id === fidelioId));
    },
    "POST /checkin/v1.0.0/companyCode/QMR/photo": (call) => {
      const fidelioId = textField(call.body, "fidelioId");
      const base64Image = textField(call.body, "base64Image");
      bookingFor(call, fidelioId);
      if (!JPEG.test(base64Image)) throw badRequest("The photo isn't a JPEG");
      photosOf(call.world).push({ fidelioId, base64Image });
      return { fidelioId };
    },
  },
};
