namespace Murvel.Client.Support;

/// <summary>Explains to the player why the game wants to sign in, and asks whether it may.</summary>
public sealed class SocialAlert(INativeAlert alert, Func<string, string> translate, Action<bool, AlertContext?>? alertCallback)
{
    private readonly DialogConfig _dialogConfig = new(
        "social_permission",
        translate("permission_dialog_title"),
        translate("social_dialog_message"),
        translate("permission_dialog_ok_button_label"),
        string.Empty);

    private AlertContext? _context;

    public void Show(AlertContext? context)
    {
        _context = context;
        alert.ShowNativeAlert(_dialogConfig);
        alert.OnAlertCallback += OnAnswer;
    }

    private void OnAnswer(bool answer)
    {
        alert.OnAlertCallback -= OnAnswer;
        alertCallback?.Invoke(answer, _context);
    }
}
