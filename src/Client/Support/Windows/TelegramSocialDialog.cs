using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;
using System.Text;

namespace Murvel.Client.Support;

/// <summary>Sends the player to the game's bot in the messenger, and waits for them to come back.</summary>
[TypeKey<DialogController>("telegram_social")]
public sealed class TelegramSocialDialog : ModalDialogController
{
    private const string Messenger = "https://t.me/";

    [Authored] private Button _closeBtn;
    [Authored] private Button _doneButton;

    private string _guid = "";
    private bool _callConfirmOnFocus;
    private Action<bool>? _callback;

    /// <param name="callback">Receives whether the player has been there.</param>
    public void Show(string guid, Action<bool> callback)
    {
        (_guid, _callback, _callConfirmOnFocus) = (guid, callback, false);
        Show();
    }

    /// <summary>The link on which the bot learns of the request.</summary>
    public static string MakeLink(string bot, string guid, string language)
    {
        var start = Convert.ToBase64String(Encoding.UTF8.GetBytes($"tav1,{guid},{language}"));
        return $"{Messenger}{Uri.EscapeDataString(bot)}?start={Uri.EscapeDataString(start)}";
    }

    protected override void OnInit()
    {
        Listen(_closeBtn, nameof(Button.Clicked), () => End(false));
        Listen(_doneButton, nameof(Button.Clicked), () => End(true));
    }

    protected override void OnShow()
    {
    }

    /// <summary>Something else may close it, such as the player's end in a fight. Whoever waits for an answer gets one.</summary>
    protected override void OnHide()
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(false);
    }

    /// <summary>Some desktops never take the focus away, and some messengers are on a phone: there is a button for the way back, too.</summary>
    protected override void OnConfirmButtonClick()
    {
        _callConfirmOnFocus = true;
        StoreConfig.OpenUrl(MakeLink(_manager.TelegramBotName, _guid, Translator.CurrentLanguage.Name));
    }

    protected override void OnFocus(bool focused)
    {
        if (focused && _callConfirmOnFocus && IsShow)
            End(true);
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn() => End(false);

    private void End(bool isConfirmed)
    {
        if (!IsShow)
            return;
        var callback = _callback;
        (_callback, _callConfirmOnFocus) = (null, false);
        Hide();
        callback?.Invoke(isConfirmed);
    }
}
