import { isAction, type Middleware } from "@reduxjs/toolkit";
import { logStore } from "#core/loggers";

export const loggerMiddleware: Middleware = (store) => (next) => (action) => {
  if (isAction(action)) logStore("dispatching", action);
  else logStore("no action type!");
  const result = next(action);
  logStore("next state", store.getState());
  return result;
};
