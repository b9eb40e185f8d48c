import type { ComponentType } from "react";
import { byBrand } from "#brand/theme/byBrand";
import type { FleetCode } from "#core/settings";
import { H5 } from "#ui/text/Typography";

const QmrTerms = () => (
  <>
    <p>
      What you buy here, you buy for your voyage and under your cruise contract with Quillmar. Shore excursions are run
      by independent local companies, which alone are responsible for them; we take your booking and your payment on
      their behalf. Your card is charged in U.S. dollars as soon as you complete the transaction, and your bank may add
      fees of its own. Prices and times may change until then. Please check dates, times and guests before you confirm.
    </p>
    <H5 component="h4">Cancellations</H5>
    <p>
      Until three days before you embark you can cancel at any time and get the full amount back to your card. Later,
      and on board, fees may apply: shore excursions and reservations that have been prepared for you can&apos;t always
      be refunded. Spa treatments canceled less than 24 hours ahead are charged at half their price. Refunds that are
      made on board are given as onboard credit.
    </p>
  </>
);

const VrxTerms = () => (
  <>
    <p>Shore excursions can be booked online until three days before your ship sails, as long as there is room.</p>
    <p>Your card is charged when you book. A place on a waiting list is charged only once it is confirmed.</p>
    <p>Promotional prices hold for the guests and dates that they name and can&apos;t be combined.</p>
    <p>An excursion that is called off, by us or by the company that runs it, is refunded in full.</p>
    <p>You can cancel without a fee until three days before you embark.</p>
    <p>After that a fee of 10 percent applies until the excursion&apos;s own cancellation deadline.</p>
    <p>After that deadline, and for an excursion that you miss, there is no refund.</p>
    <p>Before the voyage refunds go back to your card; on board they are given as onboard credit.</p>
    <p>
      Please look after your belongings. Neither we nor the companies ashore are liable for what is lost or damaged.
    </p>
    <p>Choose what suits you: each excursion says how much walking, climbing and swimming it takes.</p>
    <p>
      Vehicles and paths ashore aren&apos;t always accessible. Please ask the Shore Excursions desk before you book.
    </p>
    <p>Some excursions have a least age. Children go along with a parent or guardian.</p>
    <p>Excursions are services of independent companies, whose own terms apply as well.</p>
    <H5 component="h4">Group tours</H5>
    <p>
      Private tours for a party are confirmed by the Shore Excursions desk and have cancellation terms of their own.
    </p>
  </>
);

/** Terms that a guest accepts before a purchase, by brand. Each build only contains the terms of its own brand. */
export const purchaseTermsByFleet: Record<FleetCode, ComponentType | undefined> = {
  QMR: byBrand({ QMR: QmrTerms }),
  VRX: byBrand({ VRX: VrxTerms }),
  LKQ: undefined,
};
