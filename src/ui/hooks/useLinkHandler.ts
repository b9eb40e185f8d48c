import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { followLink } from "../navigation/followLink";

/** Returns a function that opens a link within the app or in a browser, see `followLink`. */
export function useLinkHandler() {
  const dispatch = useDispatch();
  return useCallback((link?: string, fallback?: string) => followLink(dispatch, link, fallback), [dispatch]);
}
