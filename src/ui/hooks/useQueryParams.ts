import { useCallback, useMemo } from "react";
import { useLocation, useNavigate } from "react-router";

type Params = Record<string, string>;
type Change = Params | string | URLSearchParams | ((current: Params) => Params | string | URLSearchParams);

interface Options {
  state?: unknown;
  /** Replaces the history's entry instead of adding one. */
  replace?: boolean;
}

/** The query of the current location, and a function that navigates to another one. */
export function useQueryParams() {
  const { search } = useLocation();
  const navigate = useNavigate();
  const params = useMemo<Params>(() => Object.fromEntries(new URLSearchParams(search)), [search]);
  const setParams = useCallback(
    (change: Change, options?: Options) => {
      const next = typeof change === "function" ? change(params) : change;
      navigate(`?${new URLSearchParams(next)}`, options);
    },
    [params, navigate],
  );
  return [params, setParams] as const;
}
