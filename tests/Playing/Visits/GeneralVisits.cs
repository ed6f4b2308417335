/*
 * Shows general dialogs, such as confirmations, warnings, notes and news, each with sample
 * content. Most methods fetch a dialog controller by type through Get and call its Show method
 * directly; the news and the safecracker go through ShowFullscreenDialog with a context instead.
 * Callbacks are mostly null or empty, because the visits are about showing the window and not
 * about the answer. Where a window takes its text by a separate call, that call comes before Show.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Support;
using Murvel.Model.Support;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Playing.Visits;

/// <summary>The windows that belong to no area of the game, with something to say.</summary>
internal static class GeneralVisits
{
    /// <summary>
    /// The null-forgiving mark only quiets the compiler: if the manager returns null for T, the
    /// caller's next member access throws.
    /// </summary>
    private static T Get<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!;

    [Visit("system_message")]
    private static void Quit(PlaySession play) => play.Game.SystemMessageDialog.ShowCloseApp();

    [Visit("show_message_notify.delete")]
    private static void Delete(PlaySession play) => play.Get<ShowMessageNotifyDialog>().ShowConfirmDelete(null);

    [Visit("show_message_notify.price")]
    private static void Price(PlaySession play) =>
        play.Get<ShowMessageNotifyDialog>()
            .ShowPaymentConfirm("ui_rename_question_header", "ui_rename_error_same", 20, null, localized: false);

    [Visit("show_message_with_background")]
    private static void Welcome(PlaySession play) =>
        play.Get<ShowMessageWithBackgroundDialog>().ShowConfirmCancel("ui_panel_news", "ui_news_empty", null);

    [Visit("upgrade_game")]
    private static void Update(PlaySession play) => play.Get<UpdateGameDialogController>().Show(success: true);

    [Visit("option_select")]
    private static void Languages(PlaySession play) =>
        play.Get<OptionSelectDialogController>().Show(new DefaultSelectionLanguageProvider().LanguageTerms, 0, null);

    [Visit("rename")]
    private static void Rename(PlaySession play) => play.Get<RenameDialogController>().Show(new PlayerRenameStrategy(play.World));

    /// <summary>
    /// Waits for the news to be loaded before the window opens, so that it does not come up ahead
    /// of its content.
    /// </summary>
    [Visit("news")]
    private static void News(PlaySession play) =>
        play.UntilDone(() => play.Player.News.IsLoaded).Game.DialogsManager.ShowFullscreenDialog(new NewsDialogContext());

    [Visit("safecracker")]
    private static void Safe(PlaySession play)
    {
        // The safe is set from the description's own drag object id before the window opens on it.
        play.World.Safecracker.SetSafe(play.World.Safecracker.Description.SafeDragObjectId);
        play.Game.DialogsManager.ShowFullscreenDialog(new DialogContext(SafecrackerDialog.Id));
    }

    [Visit("approve_leave_location")]
    private static void Leave(PlaySession play) => play.Get<ApproveLeaveLocationDialog>().Show("ui_panel_battlepass", null);

    [Visit("dovecote")]
    private static void Letter(PlaySession play) =>
        play.Get<DovecoteMessageDialog>().Show(play.References.DovecoteDescription.Messages.Values.First());

    /// <summary>
    /// The end time is 400 seconds after the game's present time, so the event is still running
    /// when shown.
    /// </summary>
    [Visit("global_map_event")]
    private static void MapEvent(PlaySession play) =>
        play.Get<GlobalMapEventDialog>().Show("ui_news_empty", "ui_panel_trader", "icon/tent", play.Game.TsNow.Now + 400, null, null);

    /// <summary>
    /// The texts are localized here and passed as finished strings, with "Odo" as the argument of
    /// the second.
    /// </summary>
    [Visit("spend_coins_warning")]
    private static void SpendGold(PlaySession play) =>
        play.Get<SpendCoinsWarningDialog>()
            .Show("ui_rename_question_header".ToLocalized(), "ui_rename_question_text".ToLocalized("Odo"), 50, null);

    [Visit("confirm_buy")]
    private static void ConfirmBuy(PlaySession play)
    {
        var question = play.Get<ConfirmBuyDialog>();
        // SetText comes first, so the question and the price of 20 are in place when the window
        // appears.
        question.SetText("ui_buy_energy_dialog_question".ToLocalized(), "20");
        question.Show();
    }

    [Visit("confirm_reset")]
    private static void ConfirmReset(PlaySession play) => play.Get<ConfirmResetDialog>().Show("ui_buy_energy_dialog_question", 20, null);

    [Visit("stat_leveling")]
    private static void Stat(PlaySession play) => play.Get<StatLevelingDialog>().Show("ui_panel_pet_leveling", "ui_news_empty", null, null);

    [Visit("ban")]
    private static void Ban(PlaySession play) => play.Get<BanDialog>().Show("219069cdd8a74e1e91ecd3d67e3eda46");

    [Visit("delete_account_notification")]
    private static void Deletion(PlaySession play) =>
        play.Get<DeleteAccountNotificationDialog>().Show(play.Game.TsNow.Now, null);

    [Visit("patch_note")]
    private static void Changes(PlaySession play)
    {
        // Reads real notes from the test content folder; a missing file throws here, before any
        // window is fetched.
        var notes = JSONUtil.ReadJsonText(File.ReadAllText(Path.Combine(TestContent.Folder, "text/patch_notes.json")));
        var window = play.Get<PatchNoteDialogContoller>();
        // The range from 0 to int.MaxValue leaves no version from 0 up outside it. Value throws if
        // there are no notes for the current language; the first half of the pair is not needed.
        var (_, text) = new PatchNotesDescription(notes).GetPatchNotes(0, int.MaxValue, Translator.CurrentLanguage)!.Value;
        // The text goes through the right-to-left step before the window gets it, so such
        // languages are shown in the proper order.
        window.SetText(Translator.ApplyRTLfix(text));
        window.Show();
    }

    [Visit("fine_patch_note")]
    private static void Pages(PlaySession play)
    {
        // The note is written inline, so this visit does not depend on the notes file. It has a
        // single screen with a title, an icon, a text and one reward, and the references are
        // passed along with it to the description.
        var note = JSONUtil.ReadJsonText("""
            { "screens": [{ "type": "compensation", "title": "ui_panel_news", "title_icon": "icon/gift", "text": "ui_news_empty",
                            "rewards": ["cracked_safe"] }] }
            """);
        play.Get<FinePatchNoteDialogController>().Show([new FinePatchNoteDescription(note, play.References)], static () => { });
    }
}
