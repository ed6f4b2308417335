/*
 * Keeps the player's identity and launch statistics in the saved data, which most properties read
 * directly. CountLaunch raises the counters and fills in a missing name and user id, while
 * SetBuildInfo compares a stored build record with the running build before overwriting it.
 * InitNewPlayer sets up a fresh progress in a fixed order and relies on the name being there
 * already. Notifications left by migrations are filtered by the place that asks for them.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;
using Murvel.Shared.Migrations;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Core;

/// <content>The name, the account, and what is remembered of launches and builds.</content>
public sealed partial class Player
{
    public event Action<string>? OnSetPlayerName;

    public string Name => _data.Name.Value ?? string.Empty;

    public string? Uid => _data.Uid;

    public string? Auth => _data.Auth;

    public string? IdUser => _data.IdUser;

    /// <summary>True only in the run that made the player.</summary>
    public bool FirstSession { get; private set; }

    public double FirstLaunchTs => _data.FirstLaunchTs;

    /// <summary>Seconds of play.</summary>
    public double PlayingTimeTs => _data.PlayingTimeTs;

    public double LastSaveTs => _data.LastSaveTs;

    public long LastSaveRevision => _data.LastSaveRevision;

    public int LaunchesCount => _data.LaunchesCount;

    public int LaunchesCountCurrentVersion => _data.LaunchesCountCurrentVersion;

    public int NameChangeCount { get => _data.NameChangeCount; set => _data.NameChangeCount = value; }

    public bool IsContributeDialogShown { get => _data.IsContributeDialogShown; set => _data.IsContributeDialogShown = value; }

    public bool IsAppReviewed { get => _data.IsAppReviewed; set => _data.IsAppReviewed = value; }

    public bool IsQuestionnaireShown { get => _data.IsQuestionnaireShown; set => _data.IsQuestionnaireShown = value; }

    /// <summary>Messages that save migrations left for the player.</summary>
    public Dictionary<string, PostMigrationNotificationData> PostMigrationNotifications => _data.PostMigrationNotifications;

    /// <summary>By this number two states of a progress are compared: whole seconds of play.</summary>
    public static long GetProgressRevision(PlayerData data) => (long)data.PlayingTimeTs;

    /// <summary>
    /// The name is stored before the event and the dispatcher fire, so listeners that read Name get
    /// the new one. NameChangeCount is left to the caller.
    /// </summary>
    public void SetPlayerName(string name)
    {
        _data.Name.Value = name;
        OnSetPlayerName?.Invoke(name);
        EventDispatcher.ShootNameUpdateState();
    }

    /// <summary>Stores the account that the progress belongs to.</summary>
    public void SetAuth(string uid, string auth, List<string> uidHistory)
    {
        (_data.Uid, _data.Auth, _data.UidHistory) = (uid, auth, uidHistory);
        // Runs after the account is stored, because the experiments are set up for this uid.
        Experiments.Setup(Description.Experiments, uid);
    }

    /// <summary>
    /// A missing record and an empty build version both give "0.0.0", so callers always get a
    /// version text.
    /// </summary>
    public string GetFirstLaunchVersion() => _data.FirstLaunchDataVersion?.BuildVersion is { Length: > 0 } version ? version : "0.0.0";

    /// <summary>The messages that may be shown in a place: those meant for it, and those meant for no place in particular.</summary>
    public Dictionary<string, PostMigrationNotificationData> GetPostMigrationNotifications(PostMigrationNotificationRestrictionType restriction) =>
        PostMigrationNotifications.Where(pair => IsAllowed(pair.Value, restriction)).ToDictionary();

    public bool HasPostMigrationNotifications(PostMigrationNotificationRestrictionType restriction) =>
        PostMigrationNotifications.Values.Any(notification => IsAllowed(notification, restriction));

    /// <summary>
    /// A restriction type that is null, empty or unknown fails to parse, and the message is then
    /// allowed everywhere, just as with None. Letter case doesn't matter.
    /// </summary>
    private static bool IsAllowed(PostMigrationNotificationData notification, PostMigrationNotificationRestrictionType restriction) =>
        !Enum.TryParse<PostMigrationNotificationRestrictionType>(notification.RestrictionType, ignoreCase: true, out var own)
        || own == PostMigrationNotificationRestrictionType.None
        || own == restriction;

    /// <summary>
    /// Compares as versions only if both texts parse; otherwise the raw texts must be equal, so a
    /// null running version never matches.
    /// </summary>
    private static bool IsSameBuild(string saved, string? running) =>
        Version.TryParse(saved, out var savedVersion) && Version.TryParse(running, out var runningVersion)
            ? savedVersion == runningVersion
            : saved == running;

    /// <summary>
    /// Raises both counters without looking at the build. SetBuildInfo sets the second one back to
    /// 1 when the build differs, so it has to come after this; the other way round, the first
    /// launch of a new build would count as 2. The generated name is written straight to the data,
    /// without the notifications of SetPlayerName.
    /// </summary>
    private void CountLaunch()
    {
        _data.LaunchesCount++;
        _data.LaunchesCountCurrentVersion++;
        if (string.IsNullOrEmpty(_data.Name.Value))
            _data.Name.Value = $"Player{_world.Random.Next(5000, 10000)}";
        if (string.IsNullOrEmpty(_data.IdUser))
            _data.IdUser = Guid.NewGuid().ToString();
    }

    private void InitNewPlayer()
    {
        FirstSession = true;
        _data.FirstLaunchTs = _world.TsNow.StartTs;
        // Must precede the steps below, which act on the player through the world.
        _world.SetPlayer(this); // All models are built, and rewards reach the player through the world.
        _world.GlobalMapMovement.InitNewPlayer();
        _world.Providers.Analytics.SendTutorialStart();
        if (!_world.Providers.Tutorial.CheckTutorialEnabled(true))
            _world.Tutorial.SkipTutorial(isOnCreation: true);
        Description.CreationReward.Award(this, _world);
        // Takes the player's current Name, which would be empty if CountLaunch had not filled it
        // in.
        Character.Init(new CharacterSettings
        {
            Description = Character.AvatarDescription,
            TsNow = _world.TsNow.Now,
            PrefabIndex = 0,
            Name = Name,
            InitialLevel = 1,
        });
        foreach (var codexPet in Description.InitialCodexPets)
            Codex.Pets.GetPetModel(codexPet).InitialUnlock();
        _data.DataVersion.Version = MigrationManager.GetLastVersion();
        // A separate record, so later changes to DataVersion leave the first launch's version as
        // it was.
        _data.FirstLaunchDataVersion = new DataVersionData { Version = _data.DataVersion.Version };
        SetBuildInfo(_data.FirstLaunchDataVersion);
    }

    /// <summary>
    /// The comparison needs the old BuildVersion, so it stands before the assignments. If the
    /// record holds "1.2.0", "1.3.0" is running and the count is 8, it becomes 1: the present
    /// launch is the new build's first. An empty record leaves the count alone.
    /// </summary>
    private void SetBuildInfo(DataVersionData record)
    {
        var running = _world.InstanceInfo;
        if (!string.IsNullOrEmpty(record.BuildVersion) && !IsSameBuild(record.BuildVersion, running.BuildVersion))
            _data.LaunchesCountCurrentVersion = 1;

        record.BuildNumber = running.BuildNumber;
        record.BuildVersion = running.BuildVersion;
        record.Platform = running.CurrentPlatform;
        record.SocialType = running.ConfiguredSocialType.ToString();
    }
}
