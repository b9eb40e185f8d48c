import { useSelector } from "react-redux";
import { generatePath, useParams } from "react-router";
import type { RootState } from "#state/RootState";

/** Returns the venue in the URL, the guest's basket there, and the path of the venue's page. */
export function useVenue() {
  const { root = "", venueId = "", itemId = "" } = useParams();
  const venue = useSelector((state: RootState) => state.app.ordering.venues[venueId]);
  const basket = useSelector((state: RootState) => state.app.ordering.guestOrder[venueId]);
  return { venueId, itemId, venue, basket, address: generatePath("/content/:root/venues/:venueId", { root, venueId }) };
}
