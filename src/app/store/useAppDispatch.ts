import { useDispatch } from "react-redux";
import type { AppStore } from "./configureAppStore";

/** Also takes thunks. */
export const useAppDispatch = useDispatch.withTypes<AppStore["dispatch"]>();
