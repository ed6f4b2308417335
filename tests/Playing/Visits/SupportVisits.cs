/*
 * Opens the windows for accounts, help, consent and reviews. Several of them depend on work that
 * does not finish at once, so those visits start it and then wait with UntilDone for a visible
 * sign, such as a loaded page or a user code. The two windows about saved progress share Other as
 * the rival record, and Own builds the record of the running game to set against it.
 */
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Shared.Network;

namespace Murvel.Playing.Visits;

/// <summary>Accounts, help and reports.</summary>
internal static class SupportVisits
{
    /// <summary>
    /// Fixed figures, so the window of choice and its confirmation show the same rival progress on
    /// each run.
    /// </summary>
    private static readonly ProfileProgressInfo Other = new("Mrs Fairly", 31, 28, 0, 1240, 1_790_000_000);

    private static T Get<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!;

    /// <summary>
    /// Read anew from the game on each call, so it reflects what earlier visits have done to the
    /// player.
    /// </summary>
    private static ProfileProgressInfo Own(PlaySession play) => ProfileProgressInfo.Create(play.Game, play.Player);

    [Visit("bug_report")]
    private static void Report(PlaySession play)
    {
        play.Get<BugReportDialog>().CreateReport();
        // Creating the report does not promise an open window on return, so the visit waits until
        // the dialog says that it is shown.
        play.UntilDone(() => play.Get<BugReportDialog>().IsShow);
    }

    [Visit("help_center")]
    private static void Help(PlaySession play)
    {
        play.Game.SupportManager.OpenHelpCenter();
        // The article can only be opened once the help centre has loaded, so this wait must stay
        // between the two calls.
        play.UntilDone(() => play.Get<Brk_ZendeskHelpCenterUI>().IsLoaded);
        play.Get<Brk_ZendeskHelpCenterUI>().OpenArticle("power");
    }

    [Visit("settings_account_dialog")]
    private static void Account(PlaySession play)
    {
        // The service is registered before the window is shown, so that the account settings have
        // a cross-platform service to list.
        play.Game.SocialServices.RegisterService(new LocalSocialService(), crossPlatform: true);
        play.Get<SettingsAccountDialog>().Show();
    }

    [Visit("facebook_device_auth")]
    private static void DeviceLogin(PlaySession play)
    {
        // The empty callback drops the outcome of the login. The visit is over as soon as a user
        // code exists, which is what the player would have to type in elsewhere.
        new FacebookDeviceSocialService(play.Game).Login(_ => { });
        play.UntilDone(() => play.Game.DeviceLogin.UserCode is not null);
    }

    [Visit("settings_account_warning_dialog")]
    private static void Unlink(PlaySession play) => play.Get<SettingsAccountWarningDialog>().Show("social_account_telegram", null);

    [Visit("telegram_social")]
    private static void Messenger(PlaySession play) =>
        play.Get<TelegramSocialDialog>().Show("8f2c1b7a9d0e4f6388aa54cc1d2e3f40", static _ => { });

    [Visit("restore_progress")]
    private static void Choose(PlaySession play)
    {
        // Passes the player's own progress first and the rival one second, with null for the last
        // two arguments, as this visit only looks at the window.
        play.Get<RestoreProgressDialog>().Setup(Own(play), Other, null, null);
        play.Get<RestoreProgressDialog>().Show();
    }

    [Visit("select_progress_confirmation")]
    private static void Confirm(PlaySession play) => play.Get<SelectProgressConfirmationDialog>().Show(Other, false, null, null);

    [Visit("consent")]
    private static void Consent(PlaySession play) => play.Get<ConsentDialog>().Show(static _ => { });

    [Visit("review")]
    private static void Review(PlaySession play) => play.Get<ReviewDialogController>().Show();

    [Visit("review.reasons")]
    private static void Reasons(PlaySession play)
    {
        play.Get<ReviewDialogController>().Show();
        // The dialog is shown first and then turned to its feedback page, where the plain review
        // visit stops at the page it opens with.
        play.Get<ReviewDialogController>().ShowPage(DialogState.Feedback);
    }
}
