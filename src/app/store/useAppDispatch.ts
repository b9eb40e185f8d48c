import { useDispatch } from "react-redux";
import type { AppStore } from "./configureAppStore";

/** Returns the store's `dispatch`, which also accepts thunks. */
export const useAppDispatch = useDispatch.withTypes<AppStore["dispatch"]>();
