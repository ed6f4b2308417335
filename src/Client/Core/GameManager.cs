/*
 * Brings the client up and holds what its other classes share. Create puts the manager on a root
 * object that is kept and calls Begin, which makes the services in the order in which they need
 * each other and then hands over to StartUpGraph. The values of the graph's steps stand behind
 * properties such as References and ServerConfig, so these can't be used before their step has
 * ended. Each finished step comes back through OnAsyncValueComplete.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>
/// The client's root: it owns all managers for as long as the game runs, lays out its start as a graph of steps, and turns each
/// frame into the client's order of work.
/// </summary>
public sealed partial class GameManager : Component
{
    /// <summary>
    /// Made near the end of Begin. Until then the properties that read a step's value throw, even
    /// those that may return null.
    /// </summary>
    private StartUpGraph _graph = null!;
    private GameLogger _logger = null!;
    private RetryPrompt _retryPrompt = null!;
    /// <summary>
    /// Null until StartClock, which puts in a new object at each call, so a reference kept
    /// elsewhere can go stale.
    /// </summary>
    private TsNow? _tsNow;

    /// <summary>For code that has no reference to it.</summary>
    public static GameManager? Instance => GameScope.Current.Manager;

    public GameScope Scope { get; private set; } = null!;

    /// <summary>New at each start.</summary>
    public string LaunchGuid { get; } = Guid.NewGuid().ToString("N");

    public GameSettings Settings { get; private set; } = null!;

    public GameLobby Lobby { get; } = new();

    public AsyncDataUpdater AsyncDataUpdater { get; } = new();

    public IPerformanceTracker PerformanceTracker { get; } = new StubPerformanceTracker();

    public GameCrashReporting CrashReporting { get; private set; } = null!;

    public ExceptionHandlingManager ExceptionHandlingManager { get; private set; } = null!;

    public RequestManager RequestManager { get; private set; } = null!;

    public CryptoManager CryptoManager { get; private set; } = null!;

    public AuthenticationManager AuthenticationManager { get; private set; } = null!;

    /// <summary>
    /// Made at the first reading and then kept, since a property initializer can't use Stage.
    /// </summary>
    internal AccountFile AccountFile => field ??= new(Stage.Folders.Persistent, Stage.Log);

    public SaveSyncManager SaveSyncManager { get; private set; } = null!;

    public BuiltinResources Resources { get; private set; } = null!;

    public SystemMessageDialog SystemMessageDialog => DialogsManager.Get<SystemMessageDialog>()!;

    /// <summary>
    /// Without a dialog the pattern doesn't match, so the answer is false.
    /// </summary>
    public bool IsSystemMessageShown => DialogsManager.Find<SystemMessageDialog>() is { IsShow: true };

    /// <summary>The design data; none until the start has built it.</summary>
    public References? References => _graph.GetReferences.Value;

    /// <summary>
    /// The ! is no check: a reader that comes before the step has its value gets null.
    /// </summary>
    public ServerConfig ServerConfig => _graph.ServerConfig.Value!;

    public UserUrls UserUrls => _graph.GetUserUrls.Value!;

    public UserPersonalConfigData? UserPersonalConfig => _graph.GetUserPersonalConfig.Value;

    /// <summary>
    /// For code that runs after StartClock; Clock gives the same object to code that may come
    /// earlier.
    /// </summary>
    public ITsNow TsNow => _tsNow!;

    /// <summary>None between two games.</summary>
    public Engine? Engine { get; private set; }

    /// <summary>Starts the game on a stage.</summary>
    public static GameManager Create(Stage stage, GameSettings settings)
    {
        var root = new SceneObject(stage, "Game");
        stage.Scenes.Keep(root);
        // The settings are set within Add and Begin is a call of its own, because Begin reads them
        // throughout.
        var game = root.Add<GameManager>(game => game.Settings = settings);
        game.Begin();
        return game;
    }

    /// <summary>The running build, as saves remember it.</summary>
    public DataVersionData DescribeBuild() => new()
    {
        Version = MigrationManager.GetLastVersion(),
        BuildNumber = Settings.BuildNumber,
        BuildVersion = Settings.BuildVersion,
        Platform = GameRuntimePlatform.CurrentPlatform,
        SocialType = Settings.ConfiguredSocialType.ToString(),
    };

    /// <summary>The clock runs at most a week ahead of the last server time.</summary>
    public void StartClock(double ts) => _tsNow = new TsNow(ts, maxAberration: 600_000);

    /// <summary>Remembers the language; none keeps the one that was chosen last.</summary>
    public void ChooseLanguage(Language? language)
    {
        const string key = "language";
        if (language is null)
        {
            // A missing or unknown name leaves the current language as it is, and nothing is
            // written.
            Translator.CurrentLanguage = Language.Find(Stage.Preferences.GetString(key)) ?? Translator.CurrentLanguage;
            return;
        }

        Translator.CurrentLanguage = language;
        // Saved at once, so that a later start without a language in its settings finds this one.
        Stage.Preferences.Set(key, language.Name);
        Stage.Preferences.Save();
    }

    /// <summary>
    /// Needs StartClock to have run. The clock takes the time with its fraction, while analytics
    /// gets whole units: 1000.9 is passed on as 1000.
    /// </summary>
    internal void UpdateShiftTs(double ts)
    {
        _tsNow!.Sync(ts);
        AnalyticsManager.SetServerTs((long)ts);
    }

    internal void LogInfo(string text) => Stage.Log.Info(text);

    internal void LogMemory(string title) => _logger.LogMemoryProfilerDiagnostics(title);

    internal void LogStep(AsyncValue step) => Stage.Log.Info("step " + step.Id);

    protected override void OnDestroy() => _logger.Dispose();

    private void OnAsyncValueComplete(AsyncValue step)
    {
        // Raised for every step, also for those that the check below turns away.
        _stepEnded = true;
        if (!_graph.LoadingTasks.Contains(step))
            return;
        LogMemory("finish " + step.Id);
        ShowProgress(0);
    }

    /// <summary>
    /// Called by QualityManager.OnLowMemory. Begin makes CrashReporting and the logger before
    /// CreatePresentation subscribes this, so both are there.
    /// </summary>
    private void ReportLowMemory()
    {
        CrashReporting.SetLowMemory();
        _logger.LogLowMemory();
    }

    private void Begin()
    {
        // Comes first: until Enter has run, GameScope.Current doesn't lead to this game and
        // Instance doesn't find it. Enter also sends GameLog to this stage's log.
        Scope = new GameScope(this);
        Scope.Enter();
        ToStringExtensions.Init();
        _mainThread = new MainThreadQueue(Stage.Log);
        PerformanceTracker.StartTracking();
        CrashReporting = new GameCrashReporting(PerformanceTracker, Settings.BuildNumber, Settings.ConfiguredSocialType);
        // Takes CrashReporting, so it comes after it, and before the first LogMemory, which goes
        // through it.
        _logger = new GameLogger(Stage.Log, Stage.Folders.Persistent, CrashReporting, Settings.Logs);
        LogInfo("Bootstrap load scene");
        LogMemory("init");
        Resources = new BuiltinResources(Settings.ContentFolder);
        ChooseLanguage(Settings.Language);
        CreateManagers();
        CreateSceneManagers();
        CreateInterface();
        CreatePresentation();
        CreateSupport();
        DialogsManager.Init(this);
        IngameMaintenance.Init(this);
        _retryPrompt = new RetryPrompt(this);
        ExceptionHandlingManager = new ExceptionHandlingManager(this);
        ExceptionHandlingManager.StartHandling();

        RequestManager = Owner.Add<RequestManager>();
        CryptoManager = Owner.Add<CryptoManager>();
        AuthenticationManager = Owner.Add<AuthenticationManager>();
        SaveSyncManager = new SaveSyncManager(this);
        var http = Settings.Network is null ? new HttpClient() : new HttpClient(Settings.Network);
        // HttpClient would otherwise give up after its default of 100 seconds. RequestManager is
        // given Settings.Time to measure the waiting by.
        http.Timeout = Timeout.InfiniteTimeSpan;
        RequestManager.Init(this, http, Settings.Time);
        AuthenticationManager.Init(this, AccountFile);

        LogInfo("step 0");
        // Subscribed before the graph is made and required, so that a step that ends at once is
        // heard too.
        AsyncDataUpdater.OnValueComplete += OnAsyncValueComplete;
        _graph = new StartUpGraph(this);
        _graph.Require();
        Stage.Time.TargetRate = 30;
        Run(ReportFirstFrame());
    }
}
