import { useCallback, useMemo } from "react";
import { useLocation, useNavigate } from "react-router";

type QueryParams = Record<string, string>;
type QueryParamsUpdate =
  QueryParams | string | URLSearchParams | ((current: QueryParams) => QueryParams | string | URLSearchParams);

interface NavigateOptions {
  state?: unknown;
  /** Whether to replace the current history entry instead of adding a new one. */
  replace?: boolean;
}

/** Returns the URL's query parameters and a function that navigates to new ones. */
export function useQueryParams() {
  const { search } = useLocation();
  const navigate = useNavigate();
  const params = useMemo<QueryParams>(() => Object.fromEntries(new URLSearchParams(search)), [search]);
  const setParams = useCallback(
    (change: QueryParamsUpdate, options?: NavigateOptions) => {
      const next = typeof change === "function" ? change(params) : change;
      navigate(`?${new URLSearchParams(next)}`, options);
    },
    [params, navigate],
  );
  return [params, setParams] as const;
}
