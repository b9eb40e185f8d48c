import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";
import type { SecurityPhoto } from "#state/types/account";

/** A guest's new photo, as the server wants it. */
interface NewSecurityPhoto {
  /** JPEG, base64 without a data address' prefix. */
  base64Image: string;
  /** Of the guest who is signed in. */
  emailAddress?: string;
  fidelioId?: string;
  fullName: string;
  shipCode?: string;
}

/** The photos by which the ship knows the guests of a booking at the gangway. */
const securityPhotos = createSlice({
  name: "securityPhotos",
  initialState: initialState.account.securityPhotos,
  reducers: {
    fetchSecurityPhotoActionSuccess(state, { payload }: PayloadAction<SecurityPhoto[]>) {
      if (Array.isArray(payload)) state.photos = payload;
    },
    setSecurityPhotoActionFailure(state, { payload }: PayloadAction<unknown>) {
      state.error = payload;
    },
    resetError(state) {
      state.error = null;
    },
  },
});

export const securityPhotosReducer = securityPhotos.reducer;
export const securityPhotoActions = {
  ...securityPhotos.actions,
  fetchSecurityPhotoAction: createAction("fetchSecurityPhotoAction"),
  setSecurityPhotoAction: createAction<NewSecurityPhoto>("securityPhotos/setSecurityPhotoAction"),
  setSecurityPhotoActionSuccess: createAction<unknown>("securityPhotos/setSecurityPhotoActionSuccess"),
};
