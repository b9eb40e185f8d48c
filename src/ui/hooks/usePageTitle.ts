import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { setPageTitle } from "#state/actions/screen";

/** Sets the page title for the browser tab and screen readers. Joins several parts with " - " and skips empty ones. */
export function usePageTitle(...titles: (string | undefined)[]) {
  const dispatch = useDispatch();
  const title = titles.filter(Boolean).join(" - ");
  useEffect(() => {
    dispatch(setPageTitle(title));
  }, [dispatch, title]);
}
