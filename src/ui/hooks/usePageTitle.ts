import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { setPageTitle } from "#state/actions/screen";

/** Names the page in the window's title, its own title first. */
export function usePageTitle(...titles: (string | undefined)[]) {
  const dispatch = useDispatch();
  const title = titles.filter(Boolean).join(" - ");
  useEffect(() => {
    dispatch(setPageTitle(title));
  }, [dispatch, title]);
}
