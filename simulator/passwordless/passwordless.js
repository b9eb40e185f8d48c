// Simulates the service for sign-in without a password. A click on its button signs in the guest whose e-mail address
// is in the form.
window.ownid = {
  init() {},
  renderWidget({ type, loginIdField, passwordField, targetField, onLogin, onRegister, onError }) {
    const button = document.createElement("button");
    button.type = "button";
    button.textContent = "🔑 Continue without a password";
    button.style.cssText =
      "display:block;margin:0.5rem 0;padding:0.75rem 1rem;border:1px solid;background:none;font:inherit";
    button.onclick = () => {
      const loginId = loginIdField.value.trim();
      const proof = { jwtId: "simulated", token: `passkey-${loginId}`, metadata: { loginId } };
      if (!loginId) onError({ message: "Please enter your email address" });
      else if (type === "register") onRegister({ data: proof });
      else onLogin(proof);
    };
    (passwordField ?? targetField).closest("div").after(button);
    return () => button.remove();
  },
  rerenderWidget() {},
  enrollCredential: async (email) =>
    window.confirm(`Sign in as ${email} without a password from now on?`) ? { data: {} } : undefined,
};
