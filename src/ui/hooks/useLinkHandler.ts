import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { followLink } from "../navigation/followLink";

/** `followLink` for screens. */
export function useLinkHandler() {
  const dispatch = useDispatch();
  return useCallback((link?: string, fallback?: string) => followLink(dispatch, link, fallback), [dispatch]);
}
