/*
 * Declares the steps of the start as a graph, from the disk check to the running game. The
 * constructor makes the objects that hold the actions and joins the steps by their dependencies;
 * nothing is required there. Require hands the end points to the AsyncDataUpdater, and the steps
 * before them follow through their dependencies. Actions pass results on through the Value of
 * their steps, which other actions read from this graph. Reload clears the part that hangs on the
 * profile and requires the player again, while the device and configuration steps keep their
 * results.
 */
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// The start of the game: every step with what it does and the steps that it waits for. A step runs when a required one depends
/// on it; see <see cref="Require"/>.
/// </summary>
public sealed class StartUpGraph
{
    private readonly GameManager _game;
    private readonly ReferencesRepositoryManager _repository;
    private readonly LocalizationStringsManager _strings;
    /// <summary>
    /// Kept after construction because Reload has to reset its request counters.
    /// </summary>
    private readonly SessionSteps _session;

    /// <summary>
    /// The order of the assignments matters: a dependency is passed as the object it is at that
    /// moment, so a step used above its own assignment would be passed as null.
    /// </summary>
    public StartUpGraph(GameManager game)
    {
        _game = game;
        var device = new DeviceSteps(game);
        // The graph is handed out before its properties are set. The actions may therefore read
        // them when their step runs, but the constructors of these objects may not.
        var configuration = new ConfigurationSteps(game, this);
        var session = _session = new SessionSteps(game, this);
        var profile = new ProfileSteps(game, this);
        var world = new WorldSteps(game, this);

        // The device.
        InitAddressables = Step<bool>("init_addressables", step => step.Finish(true)); // The stage's assets are there from the beginning.
        GetTestDisk = Step("get_test_disk", device.TestDisk);
        // Everything that writes to the disk or shows a window hangs on this step, directly or
        // through others, and so waits for the disk check.
        GetStarting = Step("get_starting", device.Start, GetTestDisk);
        GetWarmupShaders = Step("get_warmup_shaders", device.WarmUpShaders, GetStarting);
        GetLocalSave = Step<RawNode>("get_crypto_manager_local_save", profile.ReadLocalSave, GetStarting, InitAddressables);
        // Waits for the save because ReadLocalSave also initialises the CryptoManager and carries
        // out a progress reset, which should be over before the sound and the windows start.
        GetGameInit = Step("get_game_init", device.InitGame, GetStarting, GetLocalSave);
        ShowLicenseDialog = Step("show_license_dialog", device.ShowLicense, GetGameInit);
        GetRequestManager = Step("get_request_manager", configuration.StartRequests, ShowLicenseDialog);

        // The configuration.
        GetServerConfigFromServer = Step<ServerConfig>("get_server_config_from_server", configuration.AskServers, GetRequestManager);
        TryOverrideServerConfig = Step<ServerConfig>(
            "try_override_server_config_from_s3", configuration.AskFallback, GetServerConfigFromServer);
        GetServerConfig = Step<ServerConfig>("get_server_config", configuration.Choose, GetServerConfigFromServer, TryOverrideServerConfig);
        ForceUpdateRequiredCheck = Step("force_update_required_check", configuration.CheckForceUpdate, GetServerConfig);
        GetMaintenanceCheck = Step("get_maintenance_check", configuration.CheckMaintenance, GetServerConfig, ForceUpdateRequiredCheck);
        GetUpdateAvailableCheck = Step("get_update_available_check", configuration.CheckUpdate, GetMaintenanceCheck);
        // Later steps depend on this one and not on GetServerConfig, so they stay back while the
        // maintenance or update check is open.
        ServerConfig = Step<ServerConfig>(
            "server_config", configuration.Take, GetMaintenanceCheck, GetUpdateAvailableCheck, GetServerConfig);

        // The packages, which bring steps of their own.
        var packages = new ExternalResourcesManager(game, ServerConfig);
        // The packages and their helpers take the ServerConfig step itself, not its value, which
        // isn't there yet.
        var patchNotes = new PatchNoteHelper(game, packages.PatchNotes);
        _repository = new ReferencesRepositoryManager(game, packages.References);
        _strings = new LocalizationStringsManager(game, packages.LocalizationStrings);
        // The repository manager owns this step, which is why Reload goes through ReloadReferences
        // for it.
        UnpackRepositories = _repository.Repositories;

        // The account.
        ShowPatchnoteDialog = Step("show_patchnote_dialog", session.ShowPatchNotes(patchNotes), ServerConfig);
        GetServerTimeRequester = Step("get_server_time_requester", session.StartClock, ServerConfig);
        GetProfileData = Step<ProfileData>("get_profile_data", profile.ReadProfile, GetLocalSave);
        Authentication = game.AuthenticationManager.CreateGetAuth(ServerConfig, GetProfileData);
        GetSocialConnect = Step<SocialConnect>("get_social_connect", session.ConnectSocial, GetProfileData);
        GetUserUrls = Step<UserUrls>("get_user_urls", session.BuildUrls, ServerConfig, Authentication);
        GetClientToEtl = Step("get_client_to_etl", session.StartEventUpload, ServerConfig, GetUserUrls, GetServerTimeRequester);
        // Has no dependencies on purpose: BuildUrls requires it and waits for it, so a dependency
        // on GetUserUrls would leave the two waiting for each other.
        GetUpdateSessionToken = Step<string>("get_update_session_token", session.AskToken);
        // Waiting for the patch notes keeps the binding from starting while that dialog is open.
        // The personal configuration, and what follows from it, waits here too.
        GetSocialInitialBind = Step(
            "get_social_initial_bind", game.BindSocial, GetSocialConnect, GetUserUrls, GetServerTimeRequester, ShowPatchnoteDialog);
        GetServerSaveReloadResult = game.SaveSyncManager.CreateServerGetMeta(GetUserUrls, GetProfileData, GetSocialInitialBind);
        GetUserPersonalConfig = Step<UserPersonalConfigData>(
            "get_user_personal_config", session.AskPersonalConfig, GetSocialInitialBind, GetProfileData, GetUserUrls);
        ServerRequestedReport = Step("server_requested_report", session.SendRequestedReport, GetUserPersonalConfig);
        GetGdprStatus = Step("get_gdpr_status", session.AskForConsent, GetUserPersonalConfig);
        GetAppsflyerStart = Step("get_appsflyer_start", session.StartAttribution, GetGdprStatus);
        GetBindServerParams = Step("get_bind_server_params", session.BindParams, GetUserPersonalConfig);
        GetVipsManagerInit = Step("get_vips_manager_init", step => game.ResetAndRequireSyncVip(step.Finish), GetUserPersonalConfig);
        GetNotifyAboutDeleteAccount = Step("get_notify_about_delete_account", session.NotifyAboutDeleteAccount, GetUserPersonalConfig);

        // The world.
        GetCreateReferences = Step<References>("get_create_references", world.CreateReferences, UnpackRepositories, GetGameInit);
        // Takes the design data from GetCreateReferences, because GetReferences is itself built
        // with the outcome of the tests.
        GetAbTestsModel = Step<AbTestsModel>(
            "get_ab_tests_model", world.CreateAbTests, GetProfileData, GetUserPersonalConfig, GetCreateReferences);
        GetReferences = Step<References>("get_references", world.BuildReferences, GetCreateReferences, GetAbTestsModel);
        GetQuality = Step("get_references", world.ChooseQuality, GetReferences);
        // The quality is chosen before the scenes are initialised.
        GetInitGameSceneManager = Step("get_init_game_scene_manager", world.InitScenes, GetReferences, GetQuality);
        // Where the branches meet: profile, design data, session, analytics and the server's
        // answer about the save must all be there before a game is made.
        GetCreatePlayer = Step(
            "get_create_player", world.Create, GetProfileData, GetInitGameSceneManager, GetUserUrls, GetSocialInitialBind,
            GetServerSaveReloadResult, GetServerTimeRequester, GetAbTestsModel, GetClientToEtl, GetAppsflyerStart, GetVipsManagerInit);
        // The lambda puts off the search for the manager until the step runs, when the player has
        // been created.
        GetSyncSocialAchievements = Step(
            "get_sync_social_achievements", step => game.Parts.Find<AchievementsManager>()!.SyncSocialAchievements(step), GetSocialInitialBind,
            GetCreatePlayer);
        GetAttStatus = Step(
            "get_att_status", step => new AppTrackingTransparencyManager(game).TryShowBeforeFinePatchNotes(step.Finish), GetCreatePlayer);
        GetWallets = Step("get_wallets", step => game.ResetAndRequireGetWallets(step.Finish), GetCreatePlayer);
        ShowFinePatchNotesDeps = Step(
            "show_fine_patch_notes_deps", world.ShowFinePatchNotes, GetReferences, ShowPatchnoteDialog, GetNotifyAboutDeleteAccount,
            GetCreatePlayer, GetAttStatus, GetWarmupShaders);

        // Counts a selection of the steps, so a step can run without moving the bar. A new step
        // has to be added here to be counted.
        LoadingTasks =
        [
            GetTestDisk, GetLocalSave, GetStarting, GetWarmupShaders, GetGameInit, ServerConfig, GetServerTimeRequester, UnpackRepositories,
            GetReferences, GetInitGameSceneManager, GetProfileData, Authentication, GetSocialInitialBind, GetServerSaveReloadResult,
            GetWallets, GetVipsManagerInit, GetBindServerParams, GetCreatePlayer, GetSyncSocialAchievements, patchNotes.GetPatchNotes,
        ];
    }

    /// <summary>What the bar of the loading screen counts.</summary>
    public IReadOnlyList<AsyncValue> LoadingTasks { get; }

    public AsyncValue<bool> InitAddressables { get; }

    public AsyncValue GetTestDisk { get; }

    public AsyncValue GetStarting { get; }

    public AsyncValue GetWarmupShaders { get; }

    /// <summary>
    /// Its value is good for one reading: ReadProfile takes the tree and sets it to null.
    /// </summary>
    public AsyncValue<RawNode> GetLocalSave { get; }

    public AsyncValue GetGameInit { get; }

    public AsyncValue ShowLicenseDialog { get; }

    public AsyncValue GetRequestManager { get; }

    public AsyncValue<ServerConfig> GetServerConfigFromServer { get; }

    public AsyncValue<ServerConfig> TryOverrideServerConfig { get; }

    /// <summary>
    /// The configuration before the maintenance and update checks; ServerConfig is the one after
    /// them.
    /// </summary>
    public AsyncValue<ServerConfig> GetServerConfig { get; }

    public AsyncValue ForceUpdateRequiredCheck { get; }

    public AsyncValue GetMaintenanceCheck { get; }

    public AsyncValue GetUpdateAvailableCheck { get; }

    public AsyncValue<ServerConfig> ServerConfig { get; }

    public AsyncValue ShowPatchnoteDialog { get; }

    public AsyncValue GetServerTimeRequester { get; }

    /// <summary>
    /// The value is null until a profile has been read, and stays so when reading fails.
    /// </summary>
    public AsyncValue<ProfileData> GetProfileData { get; }

    public AsyncValue<AuthData> Authentication { get; }

    public AsyncValue<SocialConnect> GetSocialConnect { get; }

    public AsyncValue<UserUrls> GetUserUrls { get; }

    public AsyncValue GetClientToEtl { get; }

    public AsyncValue<string> GetUpdateSessionToken { get; }

    public AsyncValue GetSocialInitialBind { get; }

    /// <summary>Whether the server's copy of the progress replaces the local one.</summary>
    public AsyncValue<bool> GetServerSaveReloadResult { get; }

    public AsyncValue<UserPersonalConfigData> GetUserPersonalConfig { get; }

    public AsyncValue ServerRequestedReport { get; }

    public AsyncValue GetGdprStatus { get; }

    public AsyncValue GetAppsflyerStart { get; }

    public AsyncValue GetBindServerParams { get; }

    public AsyncValue GetVipsManagerInit { get; }

    public AsyncValue GetNotifyAboutDeleteAccount { get; }

    public AsyncValue<References> UnpackRepositories { get; }

    /// <summary>
    /// Holds the unpacked design data first; BuildReferences puts the finished data in its place
    /// when it has applied the tests.
    /// </summary>
    public AsyncValue<References> GetCreateReferences { get; }

    public AsyncValue<AbTestsModel> GetAbTestsModel { get; }

    /// <summary>
    /// The design data to play with, after the tests have had their say.
    /// </summary>
    public AsyncValue<References> GetReferences { get; }

    public AsyncValue GetQuality { get; }

    public AsyncValue GetInitGameSceneManager { get; }

    /// <summary>
    /// Can be left open on purpose: when the server's save wins, Create returns without finishing
    /// it.
    /// </summary>
    public AsyncValue GetCreatePlayer { get; }

    public AsyncValue GetSyncSocialAchievements { get; }

    public AsyncValue GetAttStatus { get; }

    public AsyncValue GetWallets { get; }

    /// <summary>The last step; the creation of the game requires it.</summary>
    public AsyncValue ShowFinePatchNotesDeps { get; }

    /// <summary>Begins the start. All other steps run because one of these needs them.</summary>
    public void Require()
    {
        // ShowFinePatchNotesDeps isn't among them, as the end of WorldSteps.Create requires it.
        // ServerRequestedReport is, because no other step depends on it.
        Require(
            GetWarmupShaders, ServerConfig, GetServerTimeRequester, GetClientToEtl, GetReferences, ShowPatchnoteDialog, GetCreatePlayer,
            GetSyncSocialAchievements, GetWallets, GetBindServerParams, ServerRequestedReport);
        _strings.Require();
    }

    /// <summary>Runs the steps that depend on the progress again, for another one.</summary>
    public void Reload()
    {
        // Otherwise failures from the last progress would count, and the connection message would
        // come too early.
        _session.ResetCounters();
        _repository.ReloadReferences();
        Forget(GetUserPersonalConfig);
        Forget(GetCreateReferences);
        Forget(GetReferences);
        Forget(Authentication);
        Forget(GetUserUrls);
        Forget(GetUpdateSessionToken);
        // GetLocalSave isn't reset, and its value is gone once ReadProfile has run. The new run
        // therefore takes its tree from Lobby.ReloadData, which must be set before; with neither,
        // the step stays open.
        Forget(GetProfileData);
        AsyncValue[] others =
        [
            GetAbTestsModel, GetInitGameSceneManager, GetClientToEtl, GetSocialConnect, GetSocialInitialBind, GetSyncSocialAchievements,
            GetCreatePlayer, ShowFinePatchNotesDeps, GetNotifyAboutDeleteAccount, GetWallets, GetVipsManagerInit, GetBindServerParams,
        ];
        foreach (var step in others)
            step.Reset();
        // GetCreatePlayer brings back the steps it depends on, and its end requires
        // ShowFinePatchNotesDeps again.
        Require(GetCreatePlayer, GetWallets);
    }

    /// <summary>The design data was given away.</summary>
    public void FreeSpaceOfReferences() => _repository.FreeSpaceOfReferences();

    /// <inheritdoc cref="ReferencesRepositoryManager.ReadAnew"/>
    public References ReadDesignAnew() => _repository.ReadAnew();

    private static AsyncValue Step(string id, Action<AsyncValue> action, params AsyncValue[] dependencies) =>
        new(id, action, null, dependencies);

    private static AsyncValue<T> Step<T>(string id, Action<AsyncValue<T>> action, params AsyncValue[] dependencies) =>
        new(id, action, null, dependencies);

    /// <summary>
    /// Clears the value as well as the state, so that nobody reads the last progress's result
    /// before the step has run again.
    /// </summary>
    private static void Forget<T>(AsyncValue<T> step)
    {
        step.Value = default;
        step.Reset();
    }

    /// <summary>
    /// Passes the steps on in the order given.
    /// </summary>
    private void Require(params ReadOnlySpan<AsyncValue> steps)
    {
        foreach (var step in steps)
            _game.AsyncDataUpdater.Require(step);
    }
}
