import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { fetchInstantCreditSession } from "./actions";

/** Page that redirects the guest to the card partner's site, with the data for the credit card application. */
export function InstantCreditRedirectPage() {
  const dispatch = useDispatch();
  const [{ session = null, offer = null }] = useQueryParams();
  useEffect(() => {
    dispatch(fetchInstantCreditSession({ session, offer }));
  }, [dispatch, session, offer]);
  return <LoadingOverlay display />;
}
