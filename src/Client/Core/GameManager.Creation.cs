/*
 * Builds one running game from a loaded profile and takes it down again. CreateManagers makes the
 * managers that outlive a game; CreateGame then builds the world through WorldManager, from which
 * Player and World are read, and passes it through the Start methods. These initialise the
 * player's models, fill the manager properties and add to Parts, which OnUpdate drives frame by
 * frame while there is a player. DisposeGame, reached from Reload, ends the parts and the world so
 * that CreateGame can run again on the same managers.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <content>The creation of a game from a profile, and its end: the managers that need a player, in their order.</content>
public sealed partial class GameManager
{
    /// <summary>
    /// Counted in chars: a platform name of 26 keeps its first 20, one of 7 stays whole.
    /// </summary>
    private const int MaxPreferredNameLength = 20;

    /// <summary>
    /// DisposeGame leaves this set, so a game that follows a reload doesn't report another launch.
    /// </summary>
    private bool _isLaunchReported;

    public AnalyticsManager AnalyticsManager { get; private set; } = null!;

    public BenchmarkingController BenchmarkingController { get; private set; } = null!;

    /// <summary>
    /// Player and World read through this manager, so neither can be asked for before
    /// CreateManagers has run.
    /// </summary>
    public WorldManager WorldManager { get; private set; } = null!;

    public BehaviorDesignerManager BehaviorDesignerManager { get; private set; } = null!;

    /// <summary>
    /// One instance serves all games and is added to Parts anew in each. AdvanceClocks feeds it the
    /// passed server time and hands its modifier to the engine.
    /// </summary>
    public GameSpeed GameSpeed { get; } = new();

    public DayNightTimeManager DayNightTimeManager { get; private set; } = null!;

    public AfkSimulationManager AfkSimulationManager { get; private set; } = null!;

    /// <summary>
    /// What a running game is made of, in the order in which it begins. A new feature is a class and a line in one of the methods below,
    /// and hears of all later phases.
    /// </summary>
    public PartList<IGamePart, GameManager> Parts => field ??= new(this);

    /// <summary>None between two games.</summary>
    public Player? Player => WorldManager.Self;

    /// <summary>None between two games.</summary>
    public World? World => WorldManager.World;

    /// <param name="checkInitialForPlatform">Whether it is about a new player's first steps, which one store's build leaves out.</param>
    public bool CheckTutorialEnabled(bool checkInitialForPlatform) =>
        !Settings.Development.SkipTutorial && !BenchmarkingController.IsBenchmarkMode && !(checkInitialForPlatform && Settings.ConfiguredSocialType == TypeSocial.CafeBazaar);

    /// <summary>
    /// Needs the A/B tests model to be loaded, because BuildWorld reads its value without a check.
    /// The order follows what each step uses: the world comes first, and the Start methods take it
    /// or its player as given.
    /// </summary>
    internal void CreateGame(ProfileData profile, AsyncValue step)
    {
        CryptoManager.SetProfileData(profile);
        // Each game gets its own engine. While it is null, between two games, AdvanceClocks
        // returns before it moves the simulation.
        Engine = new Engine();
        PaymentsManager.Init(this);
        SubscriptionManager = new ServerSubscriptionManager(ServerLine);
        var world = BuildWorld(profile);
        TakePreferredName(world.Player);
        // The account's name can change after this point, so it is looked up again on each change.
        // Without a SocialConnect nothing is subscribed.
        SocialConnect?.OnChange += () => TakePreferredName(world.Player);
        LogStep(step);
        ReportPlayer(world.Player);
        StartSimulation(world);
        StartOnlineFeatures(world, profile.Player);
        StartServices(world);
        StartPlayerFeatures(world.Player);
        UiManager.TooltipsController.NotifyPlayerCreated(world.Player);
        // Comes after the last Parts.Add of the Start methods, so a part can find the others here
        // whatever their places in the list.
        Parts.ForEach(static part => part.OnPopulated());
    }

    /// <summary>These live as long as the application; each game initialises them anew.</summary>
    private void CreateManagers()
    {
        BenchmarkingController = Owner.Add<BenchmarkingController>();
        BenchmarkingController.Init(this);
        WorldManager = Owner.Add<WorldManager>();
        AnalyticsManager = Owner.Add<AnalyticsManager>();
        AnalyticsManager.Init(this);
        PaymentsManager = Owner.Add<PaymentsManager>();
        BehaviorDesignerManager = Owner.Add<BehaviorDesignerManager>();
        DayNightTimeManager = Owner.Add<DayNightTimeManager>();
        AfkSimulationManager = Owner.Add<AfkSimulationManager>();
        // Run here for the first game and in DisposeGame for each later one, since the managers
        // built in CreateGame take ServerLine in their constructors.
        OpenServerLine();
    }

    /// <summary>
    /// The summary is put together before the world is initialised and logged in the finally block.
    /// It therefore reaches the log even when WorldManager.Init throws, and the exception still
    /// goes on to the caller.
    /// </summary>
    private World BuildWorld(ProfileData profile)
    {
        // The save's build and the running one are logged side by side: a save from build 120
        // opened in build 125 reads "build 120 => 125".
        var (saved, running) = (profile.Player, DescribeBuild());
        var summary = $"Player Creation: uid hash {AppsflyerAnalytics.HashUid(PlayerUid)}, progress {saved.IdUser}, "
            + $"revision {Model.Core.Player.GetProgressRevision(saved)}, "
            + $"level {saved.Character.MobLevel}, battle pass level {saved.Battlepasses.BattlepassStory.Battlepass.Level}, "
            + $"build {saved.DataVersion.BuildNumber} => {running.BuildNumber}, "
            + $"version {saved.DataVersion.BuildVersion} => {running.BuildVersion}";
        try
        {
            // World is read from WorldManager, so it may be taken only after this call; analytics
            // and CryptoManager get their data from it next.
            WorldManager.Init(this, _graph.GetAbTestsModel.Value!, profile);
            var world = World!;
            AnalyticsManager.SetPlayerData(world);
            CryptoManager.SetPlayer(world.Player);
            return world;
        }
        finally
        {
            LogInfo(summary);
        }
    }

    /// <summary>A new player is called as the account of the platform is.</summary>
    private void TakePreferredName(Player player)
    {
        // Null when there is no social data or no account for the configured platform; the pattern
        // below then fails, as it does for an empty name, and the player's name stays. After the
        // first session the name is no longer touched.
        var account = _graph.GetSocialConnect.Value?.Data.GetValueOrDefault(Settings.ConfiguredSocialType);
        if (player.FirstSession && account?.Name is { Length: > 0 } name)
            player.SetPlayerName(name[..Math.Min(name.Length, MaxPreferredNameLength)]);
    }

    /// <summary>
    /// CreateGame calls this straight after the world is built, so that crash reports from the
    /// later steps carry the player, and StartServices calls it again with the level and playing
    /// time of that moment.
    /// </summary>
    private void ReportPlayer(Player player)
    {
        AnalyticsManager.SetUid(PlayerUid);
        CrashReporting.SetUid(PlayerUid);
        CrashReporting.SetPlayerInfo(player.Level, player.PlayingTimeTs);
    }

    private void StartSimulation(World world)
    {
        var player = world.Player;
        player.Pets.Init();
        // VipsManager outlives the world, so it must be given each new player's model;
        // GoldShopManager is handed this manager later.
        VipsManager.SetVipsModel(player.Vips);
        player.Vips.Global.Time?.ProcessLoginDay();
        Parts.Add(GameSpeed);
        world.GlobalMapMovement.Init();
        world.QuestSystem.Init();
        DailyRewardsManager = new DailyRewardsManager(player, world.References.DailyRewardsDescription, DialogsManager);
        Parts.Add(DayNightTimeManager);
        Parts.Add(NavigationMapManager);
        WorldManager.InitLocationsManagerLegacy();
        Parts.Add(BehaviorDesignerManager);
        Parts.Add(AfkSimulationManager);
    }

    /// <summary>
    /// Managers that are added to Parts are ended by Parts.End; those kept only in a property
    /// aren't reached by it.
    /// </summary>
    private void StartOnlineFeatures(World world, PlayerData saved)
    {
        Parts.Add(new ServerOfferManager(ServerLine, world));
        Parts.Add(new AchievementsManager(SocialServices, world.Player));
        LadderManager = Parts.Add(new ServerLadderManager(ServerLine, world, saved.LadderPlayerData));
        Parts.Add(new ReplayManager(ServerLine, world));
        ClanManager = Parts.Add(ClanManagerFactory.Create(Settings.Development));
        ClanBuilderManager = Parts.Add(new ClanBuilderManager());
        ClanPvPManager = Parts.Add(new ClanPvPManager());
        GoldShopManager = new GoldShopManager(ServerLine, world, VipsManager, saved.GoldShop, saved.ServerWallets);
        // Shares the wallets that GoldShopManager holds, so that manager has to be created first.
        ServerTraderManager = new ServerTraderManager(ServerLine, world, GoldShopManager.ServerWallets, saved.ServerTraders);
        GiftsManager = new GiftsManager(world.Player);
        Parts.Add(new SaveFailureManager(this, world));
        // Registered before the history is read for SetAuth on the next line.
        AuthenticationManager.RegisterUid(PlayerUid, "lgoin");
        world.Player.SetAuth(PlayerUid, PlayerAuth, AuthenticationManager.GetUidHistory());
        BehaviorDesignerManager.UpdatePoolParameters();
        TransactionManager.ResetAndRequire();
        Parts.Add(new ShopV2Manager(ServerLine, world));
    }

    private void StartServices(World world)
    {
        // The same object in each game: it belongs to the interface, which CreateInterface builds
        // and a reload keeps.
        Parts.Add(_fontFallbacks);
        Parts.Add(new GameNotifications());
        Parts.Add(new NewServerNotice());
        Parts.Add(new AdsManager(this, world));
        Parts.Add(new OfferwallsManager(this));
        ReportSession(world);
        ReportPlayer(world.Player);
    }

    private void ReportSession(World world)
    {
        // A computer lets every program show notifications, so only the player's own wish counts.
        LogInfo(
            "SendPlayerInfo: lastRespondedNotificationId=, isNotificationAuthorized=True, "
            + $"isNotificationEnabled={Reminders.IsNotificationsEnabled}");
        AnalyticsManager.SendPlayerInfo(world.Player, DeepLinks.DeeplinkURL, notificationId: null);
        // Without a current device profile, analytics gets false for the fallback and null for the
        // name.
        var profile = DeviceProfilesManager.CurrentDeviceProfile?.ProfileDescription;
        // Lowercased by the invariant culture, so the reported word doesn't depend on the device's
        // language.
        var quality = world.Providers.QualitySettings.CurrentQualityType.ToString().ToLowerInvariant();
        AnalyticsManager.SendDeviceInfo(quality, Reminders.IsNotificationsEnabled, profile?.Fallback ?? false, profile?.ProfileName);
        AnalyticsManager.SetCountry(world.UserPersonalConfig.Country);
        CrashReporting.SetCountry(world.UserPersonalConfig.Country);
    }

    private void StartPlayerFeatures(Player player)
    {
        player.ContextOffersSystem.OnStart();
        player.ShopV2Model.Init();
        player.ChainOffersModel.Init();
        player.Cooking.Init();
        Parts.Add(VibrationManager);
        PostEffectController.Init(this);
        player.RegularMigrations.Run(player, force: false);
        // Init ran in CreateManagers, before there was a world; this second half runs in each
        // game, once the player's models are initialised.
        BenchmarkingController.LateInit();
        Parts.Add(new NewBuldingNotifications(World!));
        Parts.Add(new PetNameTranslations(World!));
        Parts.Add(new NewsManager(this, World!));
        if (!_isLaunchReported)
            AnalyticsManager.SendAppLaunch();
        _isLaunchReported = true;
    }

    /// <summary>Whatever <see cref="CreateGame"/> initialises lets go of the world here.</summary>
    private void DisposeGame()
    {
        GameSceneManager.Dispose();
        AnalyticsManager.CloseClientToEtl();
        PaymentsManager.Dispose();
        // The parts end before the world is disposed, as Player and World are still read through
        // WorldManager.
        Parts.End();
        OpenServerLine();
        WorldManager.Dispose();
        // Checks the engine once the parts and the world have let go, so it has to stay behind
        // both and before the reference is dropped.
        Engine?.ValidateAfterDispose();
        Engine = null;
    }
}
