import { notFound } from "../http/HttpError";
import type { Service } from "../http/Service";
import { SHIP } from "../world/brand";
import { fromCompactDay } from "../world/days";
import { SPA_CATEGORIES } from "../world/spa";
import { getBestPrice, getSpaDays } from "../world/spaTimes";
import { requireOwnBooking } from "./access";

const TERMS =
  "<p>Come ten minutes early. Whoever cancels less than 24 hours ahead pays half, whoever doesn't come pays in full.</p>";

/**
 * Spa treatments and their free times. Treatments without a price are left out, because only the wellness partner sells
 * them.
 */
export const spaService: Service = {
  signedIn: {
    "GET /spa/v1.0.0/categories/companyCode/QMR/shipCode/:shipCode/booking/:bookingNumber": (call) => {
      requireOwnBooking(call, call.params.bookingNumber);
      return SPA_CATEGORIES.map(({ id, title }) => ({ categoryId: id, categoryName: title }));
    },
    "GET /spa/v1.0.0/treatments/companyCode/QMR/booking/:bookingNumber/categoryId/:categoryId": (call) => {
      requireOwnBooking(call, call.params.bookingNumber);
      const category = SPA_CATEGORIES.find(({ id }) => id === call.params.categoryId);
      if (!category) throw notFound("Category");
      return category.treatments
        .filter(({ price }) => price > 0)
        .map((treatment) => ({ ...treatment, price: getBestPrice(treatment) }))
        .map(({ id, title, minutes, price, description }) => ({
          treatmentId: id,
          name: title,
          description,
          guestDuration: minutes,
          lowestPriceAvailable: price,
          contractTerms: TERMS,
          shipCode: SHIP.code,
        }));
    },
    "GET /spa/v1.0.0/treatmentAvailability/companyCode/QMR/shipCode/:shipCode/treatmentId/:treatmentId/startDate/:startDate/endDate/:endDate":
      ({ world, params }) => {
        const treatment = SPA_CATEGORIES.flatMap(({ treatments }) => treatments).find(
          ({ id }) => id === params.treatmentId,
        );
        if (!treatment) throw notFound("Treatment");
        return getSpaDays(
          world,
          treatment,
          fromCompactDay(params.startDate ?? ""),
          fromCompactDay(params.endDate ?? ""),
        );
      },
  },
};
