import {
  type Action,
  combineReducers,
  createAction,
  createAsyncThunk,
  createSlice,
  type PayloadAction,
} from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import { initialState } from "../initialState";
import type { ModalsState } from "../RootState";

const initial = initialState.app.modals;

function setModalState(state: { isOpen: boolean }, { payload }: PayloadAction<boolean>) {
  state.isOpen = payload;
}
/** Creates a slice for a dialog that only stores whether it is open. */
const createModalSlice = (name: string) =>
  createSlice({ name, initialState: { isOpen: false }, reducers: { setModalState } });

const vovodivs = createModalSlice("vovodivs");
export const vovodivsModalActions = vovodivs.actions;

const wifi = createModalSlice("modalWiFi");
export const wifiModalActions = wifi.actions;

const venueHours = createModalSlice("venueHours");
export const venueHoursModalActions = venueHours.actions;

const homePortInfo = createModalSlice("homePortInfo");
export const homePortInfoModalActions = homePortInfo.actions;

const itineraryPortInfo = createModalSlice("itineraryPortInfo");
export const itineraryPortInfoModalActions = itineraryPortInfo.actions;

const drawerModal = createModalSlice("drawerModal");
export const drawerModalActions = {
  ...drawerModal.actions,
  /** Dispatches the actions in order. Waits for each action to finish before dispatching the next. */
  resolveDrawerModal: createAsyncThunk(
    "drawerModal/resolve",
    async ({ actions = [] }: { actions?: Action[] }, { dispatch }) => {
      for (const action of actions) await dispatch(action);
    },
  ),
};

const appUpdate = createSlice({
  name: "appUpdate",
  initialState: initial.appUpdate,
  reducers: { showAlert: () => ({ displayAlert: true }), hideAlert: () => ({ displayAlert: false }) },
});
export const appUpdateActions = appUpdate.actions;

const bvz = createSlice({
  name: "bvz",
  initialState: initial.bvz,
  reducers: {
    setBuyNowModalState: (state, action: PayloadAction<boolean>) => setModalState(state.buyNow, action),
    setConfirmationModalState: (state, action: PayloadAction<boolean>) => setModalState(state.confirmation, action),
  },
});
export const bountivaModalActions = bvz.actions;

const crewAppreciation = createSlice({
  name: "crewAppreciation",
  initialState: initial.crewAppreciation,
  reducers: {
    setModalState,
    setReminder: (state, { payload }: PayloadAction<boolean>) => {
      state.reminder.isOpen = payload;
    },
    setReminderData: (state, { payload }: PayloadAction<Record<string, unknown>>) => {
      state.reminder.data = payload;
    },
    /** Takes an ISO date-time. */
    setLastTimeLaunched: (state, { payload }: PayloadAction<string>) => {
      state.reminder.lastTimeLaunched = payload;
    },
    reset: () => initial.crewAppreciation,
  },
});
export const crewAppreciationModalActions = {
  ...crewAppreciation.actions,
  /** Loads the crew appreciation amount that the guest has already selected. */
  getAppreciationSelection: createAction("getAppreciationSelection"),
};

const olci = createSlice({
  name: "modalOLCI",
  initialState: initial.olci,
  reducers: {
    setModalState,
    /**
     * Opens the error dialog with one of the app's own messages. `exceptionOccurred` is the text that the server sends
     * if it couldn't save the details. `yourDetailsWereNotSaved` and `OlciSyncError` read the same, unless the content
     * service replaces one of them.
     */
    setModalErrorMessage: (
      _,
      { payload: { error, formName = "" } }: PayloadAction<{ error?: { message?: string }; formName?: string }>,
    ) => {
      const isUnsaved = error?.message === appMessages.exceptionOccurred.defaultMessage;
      const message = isUnsaved ? appMessages.yourDetailsWereNotSaved : appMessages.OlciSyncError;
      return { error: { message }, formName, isOpen: true };
    },
    resetModalState: () => initial.olci,
  },
});
export const olciModalActions = olci.actions;

type VirtualQueueState = ModalsState["virtualQueue"];
/** Creates a reducer that sets the field `name` to the payload. */
const createSetter =
  <Name extends keyof VirtualQueueState>(name: Name) =>
  (state: VirtualQueueState, { payload }: PayloadAction<VirtualQueueState[Name]>) => {
    state[name] = payload;
  };
const virtualQueue = createSlice({
  name: "modalVirtualQueue",
  initialState: initial.virtualQueue,
  reducers: {
    setModalState,
    setWaitlistData: createSetter("waitlistData"),
    setEventId: createSetter("eventId"),
    setUserBooking: createSetter("userBooking"),
    setBookingStatus: createSetter("bookingStatus"),
    setLoadingBooking: createSetter("isLoadingBooking"),
    clearWaitlistData: (state) => {
      state.waitlistData = null;
    },
    clearEventId: (state) => {
      state.eventId = null;
    },
    clearUserBooking: (state) => {
      state.userBooking = null;
      state.bookingStatus = null;
    },
  },
});
export const virtualQueueModalActions = virtualQueue.actions;

const globalAlert = createSlice({
  name: "globalAlert",
  initialState: initial.globalAlert,
  reducers: {
    openGlobalAlert: (
      _,
      {
        payload: { title, message, buttonText = "" },
      }: PayloadAction<{ title: string; message: string; buttonText?: string }>,
    ) => ({ isOpen: true, title, message, buttonText }),
    closeGlobalAlert: () => initial.globalAlert,
  },
});
export const globalAlertActions = globalAlert.actions;

export const modalsReducer = combineReducers({
  appUpdate: appUpdate.reducer,
  vovodivs: vovodivs.reducer,
  bvz: bvz.reducer,
  crewAppreciation: crewAppreciation.reducer,
  drawerModal: drawerModal.reducer,
  globalAlert: globalAlert.reducer,
  homePortInfo: homePortInfo.reducer,
  itineraryPortInfo: itineraryPortInfo.reducer,
  olci: olci.reducer,
  venueHours: venueHours.reducer,
  virtualQueue: virtualQueue.reducer,
  wifi: wifi.reducer,
});
