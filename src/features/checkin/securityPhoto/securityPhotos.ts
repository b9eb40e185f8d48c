import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";
import type { SecurityPhoto } from "#state/types/account";

/** Request body for saving a guest's photo. */
interface NewSecurityPhoto {
  /** JPEG in base64, without the data URL prefix. */
  base64Image: string;
  /** Email address of the signed-in guest. */
  emailAddress?: string;
  fidelioId?: string;
  fullName: string;
  shipCode?: string;
}

/** Photos of the booking's guests. The crew uses them to identify guests at the gangway. */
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
