import { pdf } from "../content/pdf";
import { Refusal } from "../frame/refusal";
import { File, type Service } from "../frame/Service";
import { statementOf } from "../world/statement";
import { ownBooking } from "./access";

/** The account of a voyage as a document, for those who show the web site's token. */
export const statementPdf: Service = {
  area: "secondary",
  signedIn: {
    "POST /checkin/v1.0.0/companyCode/QMR/onboard/statement": (call) => {
      if (call.headers.authorization !== `Bearer site-${call.session.token}`) {
        throw new Refusal(401, "ZOVID-5011", "Sign in to the web site first");
      }
      const booking = ownBooking(call, String(call.body.bookingNumber));
      const { transactions, balanceDue } = statementOf(call.world, booking);
      const lines = transactions.map(
        ({ date, location, debit, credit }) => `${date.slice(0, 10)}  ${location}: $${(debit - credit).toFixed(2)}`,
      );
      const content = pdf({
        title: "Final Onboard Account",
        lines: [`Booking ${booking.bookingNumber}`, "", ...lines, "", `Balance: $${balanceDue}`],
      });
      return new File("application/pdf", content);
    },
  },
};
