/*
 * Decides whether the chat button is wanted and whether a click may open the chat. UpdateState
 * works everything out anew, so the language and notice events only have to trigger it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Company;

/// <summary>Opens the chat; its badge tells of unseen messages.</summary>
public sealed class ChatHudButtonController : HudButtonController
{
    private const string NoConnectionString = "ui_chat_no_connection";

    private ChatManager Chat => Manager.SceneController!.ChatManager;

    protected override void Subscribe()
    {
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateState);
        Listen(Chat, nameof(ChatManager.OnGlobalNotifyChange), (bool _) => UpdateState());
    }

    /// <summary>The chat's texts aren't laid out from right to left.</summary>
    protected override void UpdateState()
    {
        // Outside a battle there is no BattleController, which passes; in a battle the location
        // has to allow the chat.
        SetWanted(ChatManager.IsChatEnabled(Manager) && !Translator.CurrentLanguage.IsRightToLeft
            && Manager.BattleController is null or { Location.Description.IsChatEnabled: true });
        SetNotification(Chat.HasNotify, 0);
    }

    protected override DialogContext CreateDialogContext() => new ChatDialogContext();

    protected override void OnButtonClick()
    {
        // Checked only at the click: without a connection the button stays where it is and tells
        // why nothing opens.
        if (Chat.IsChatConnected)
            base.OnButtonClick();
        else
            Manager.UiManager.NotifyManager.ShowBad(NoConnectionString.ToLocalized(), this.NoticePlace());
    }
}
