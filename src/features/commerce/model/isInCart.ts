import { parseIsoUtc } from "#core/time";
import type { CartDetails } from "#state/shapes/cart";
import { cartCards } from "./cartSums";

type Id = string | number;

/** What was to be laid into the cart: a departure or a table by its block, a treatment by its time. */
export interface Wish {
  guestId: Id;
  blockId?: Id;
  treatmentId?: Id;
  serviceDate?: string;
}

const isSame = (one?: Id, other?: Id) => one !== undefined && Number(one) === Number(other);

/** Whether all of it lies there, for its guests. */
export const isInCart = (cart: CartDetails, wishes: readonly Wish[]) =>
  wishes.every(({ guestId, blockId, treatmentId, serviceDate }) =>
    cartCards(cart, []).some(({ type, item }) => {
      if (!isSame(guestId, item.guestInfo?.id)) return false;
      if (type === "shorex") return isSame(blockId, item.idBlockMgmt);
      if (type === "dining") return isSame(blockId, item.diningBlockId);
      return isSame(treatmentId, item.treatmentId) && +parseIsoUtc(serviceDate) === +parseIsoUtc(item.serviceDate);
    }),
  );
