import { createAction } from "@reduxjs/toolkit";
import type { Force } from "./Force";

/** Where guests can order now. */
export const fetchOrderingStatus = createAction<Force>("venues/fetchOrderingStatus");
export const getWineList = createAction<Force>("getWineList");
