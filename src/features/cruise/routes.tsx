import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { HomePageV2 } from "./screens/HomePageV2";

export const BookingsRoute = lazyScreen(() => import("./screens/BookingsRoute"), "BookingsRoute");

export const homeRoute = <Route path="/" element={<HomePageV2 />} />;
