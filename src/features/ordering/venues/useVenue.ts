import { useSelector } from "react-redux";
import { generatePath, useParams } from "react-router";
import type { RootState } from "#state/RootState";

/** The venue that the address names, what the guest has put together there, and the way to its other pages. */
export function useVenue() {
  const { root = "", venueId = "", itemId = "" } = useParams();
  const venue = useSelector((state: RootState) => state.app.ordering.venues[venueId]);
  const basket = useSelector((state: RootState) => state.app.ordering.guestOrder[venueId]);
  return { venueId, itemId, venue, basket, address: generatePath("/content/:root/venues/:venueId", { root, venueId }) };
}
