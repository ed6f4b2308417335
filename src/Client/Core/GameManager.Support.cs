using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <content>Accounts, help, reports and what the player is asked. These live as long as the application.</content>
public sealed partial class GameManager
{
    /// <summary>Each game has new ones.</summary>
    public SocialServices SocialServices { get; private set; } = new();

    /// <summary>None until the profile is read.</summary>
    public SocialConnect? SocialConnect => _graph.GetSocialConnect.Value;

    /// <summary>The player's id with the platform, or else with the messenger; empty without such an account.</summary>
    public string SocialId => SocialConnect?.GetId(SocialServices.PlatformService?.Type ?? TypeSocial.Telegram) ?? "";

    public FacebookDeviceLoginManager DeviceLogin => field ??= new(this);

    /// <summary>The way to the windows and permissions of a phone's system; none elsewhere.</summary>
    public AndroidBuddy? AndroidBuddy { get; private set; }

    /// <summary>Ready for a build that has to ask for the right to write files; none without <see cref="AndroidBuddy"/>.</summary>
    public AndroidPermissionDialog? AndroidPermissionDialog { get; private set; }

    public UserReportingScript BugReporting { get; private set; } = null!;

    public ZendeskSupportManager SupportManager => field ??= new(this);

    public UserConsentManager ConsentManager => field ??= new(this);

    public ReviewManager ReviewManager => field ??= new(this);

    public QuestionnaireManager QuestionnaireManager => field ??= new(this);

    public DeepLinksManager DeepLinks => field ??= new(Stage.Log);

    public NotificationsManager Reminders { get; private set; } = null!;

    /// <summary>None where nobody would miss the game: in tests and tools.</summary>
    public CrashJournal? CrashJournal { get; private set; }

    /// <summary>The game's account in the messenger, as the server names it; empty for none.</summary>
    public string TelegramBotName =>
        ServerConfig.TelegramBotName is { Length: > 0 } name ? name : Settings.Servers.TelegramBotName;

    /// <summary>None until the server has told the time.</summary>
    public ITsNow? Clock => _tsNow;

    public void FlushLogs() => _logger.FlushAllLogs();

    /// <summary>The sign-in services of the profile that was just read.</summary>
    internal void BindSocial(AsyncValue step)
    {
        SocialServices.Dispose();
        SocialServices = new SocialServices();
        SocialServices.Init(this, _graph.GetProfileData.Value!, SocialProviders.Create(this));

        // The start goes on whatever the platform answers.
        if (SocialServices.PlatformService is { } service)
            service.UpdateService(_ => step.Finish(), SocialOp.AutoBind);
        else
            step.Finish();
    }

    private void CreateSupport()
    {
        BugReporting = Owner.Add<UserReportingScript>();
        BugReporting.Init(this);
        Reminders = new DesktopNotificationsManager(Stage, Settings.Desktop);
        Reminders.Begin();
        if (Settings.Outside.Android is { } plugin)
        {
            AndroidBuddy = new AndroidBuddy(this, plugin);
            AndroidPermissionDialog = new AndroidPermissionDialog(this, AndroidBuddy);
        }

        if (Settings.WatchesCrashes)
            CrashJournal = new CrashJournal(Stage.Folders.Persistent, Stage.Log);
        if (Settings is { ConfiguredSocialType: TypeSocial.GPGS, Outside.InstallReferrer: { } referrer })
            referrer.Fetch(TakeAnswer<InstallReferrerInfo>(DeepLinks.ReferrerInformationCollected));
        if (Settings.LaunchUrl is { } link)
            DeepLinks.OnDeepLinkActivated(link);
    }

    /// <summary>Asks about the last run, once the player is there to answer.</summary>
    private void OfferCrashReport()
    {
        if (!CrashReporting.CapturesExceptions || CrashJournal is not { LastCrash: { } facts } journal)
            return;
        journal.ForgetLastCrash();
        WhenNoDialogsOnScreenCall(
            () => DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowYesNo(
                "ui_crash_report_title", "ui_crash_report_text", () => DialogsManager.Get<BugReportDialog>()?.CreateReport(facts)),
            null, 1);
    }
}
