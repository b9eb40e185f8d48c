import { askPlugin, getPlugin } from "./bridge";

interface Texts {
  title?: string;
  message?: string;
}
interface Question extends Texts {
  okButtonTitle?: string;
  cancelButtonTitle?: string;
}

interface DialogPlugin {
  alert(options: Texts & { buttonTitle?: string }): Promise<void>;
  confirm(options: Question): Promise<{ value: boolean }>;
  prompt(options: Question & { inputPlaceholder?: string }): Promise<{ value: string; cancelled: boolean }>;
}

/** The phone's own dialogs. Each answers once the guest has; a call that fails counts as cancelled. */
export const dialogPlugin = {
  isAvailable: () => !!getPlugin("Dialog"),
  alert: (options: Parameters<DialogPlugin["alert"]>[0]) =>
    askPlugin("Dialog", (dialog: DialogPlugin) => dialog.alert(options)),
  confirm: async (options: Question) =>
    (await askPlugin("Dialog", (dialog: DialogPlugin) => dialog.confirm(options))) || { value: false },
  prompt: async (options: Parameters<DialogPlugin["prompt"]>[0]) =>
    (await askPlugin("Dialog", (dialog: DialogPlugin) => dialog.prompt(options))) || { value: "", cancelled: true },
};
