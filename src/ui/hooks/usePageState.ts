import { useState } from "react";
import { useLocation } from "react-router";

/** Like `useState`, but resets the value to undefined whenever another page opens. */
export function usePageState<Value>() {
  const { key } = useLocation();
  const [pageKey, setPageKey] = useState(key);
  const [value, setValue] = useState<Value>();
  if (pageKey !== key) {
    setPageKey(key);
    setValue(undefined);
  }
  return [value, setValue] as const;
}
