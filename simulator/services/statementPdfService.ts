import { createPdf } from "../content/createPdf";
import { HttpError } from "../http/HttpError";
import { FileResponse, type Service } from "../http/Service";
import { getStatement } from "../world/statement";
import { requireOwnBooking } from "./access";

/** Returns a voyage's onboard account statement as a PDF. The request must contain a token for the brand's website. */
export const statementPdfService: Service = {
  area: "secondary",
  signedIn: {
    "POST /checkin/v1.0.0/companyCode/QMR/onboard/statement": (call) => {
      if (call.headers.authorization !== `Bearer site-${call.session.token}`) {
        throw new HttpError(401, "ZOVID-5011", "Sign in to the web site first");
      }
      const booking = requireOwnBooking(call, String(call.body.bookingNumber));
      const { transactions, balanceDue } = getStatement(call.world, booking);
      const lines = transactions.map(
        ({ date, location, debit, credit }) => `${date.slice(0, 10)}  ${location}: $${(debit - credit).toFixed(2)}`,
      );
      const content = createPdf({
        title: "Final Onboard Account",
        lines: [`Booking ${booking.bookingNumber}`, "", ...lines, "", `Balance: $${balanceDue}`],
      });
      return new FileResponse("application/pdf", content);
    },
  },
};
