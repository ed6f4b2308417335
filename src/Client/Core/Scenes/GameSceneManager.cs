using System.Collections;
using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Core;

/// <summary>Switches scenes, one request at a time: hides the old scene, catches up on the time away, and shows the new one.</summary>
public sealed class GameSceneManager : ManagerBase
{
    private const string SwitchMoment = "switch_level";

    /// <summary>Seconds between two reports to the loading screen.</summary>
    private const float ProgressPeriod = 0.5f;

    /// <summary>Seconds until a new scene has drawn everything around the player.</summary>
    private const float SettlingTime = 4;

    /// <summary>Seconds for which the player has done nothing when memory is tidied after the start.</summary>
    private const float ShortRest = 2;

    /// <summary>The same after a journey.</summary>
    private const float LongRest = 10;

    /// <summary>
    /// Seconds between two looks at whether libraries keep what they have freed. The graphics driver compiles a shader anew for each new way to
    /// draw with it, which nobody hears of.
    /// </summary>
    private const float FreeingPeriod = 1;

    private readonly Dictionary<string, SceneModel> _sceneModels = [];
    private readonly Queue<RequestScene> _sceneLoadings = new();
    private readonly LoadingTimeTracker _tracker = new();
    private GameManager? _manager;
    private RequestScene? _currentLoadRequest;
    private bool _isLoadingHide;
    private bool _hasShownScene;
    private Routine? _tidying;

    /// <summary>A request to unload was carried out.</summary>
    public event Action? OnUnloadScene;

    public event Action? OnLoadScene;

    /// <summary>A scene is shown and no other is waiting. Listeners are dropped after that, and by every new request.</summary>
    public event Action? OnCurrentSceneLoadComplete;

    /// <summary>Shown or being loaded.</summary>
    [NotAuthored]
    public SceneModel? CurrentScene { get; private set; }

    /// <summary>From the start of a switch until the new scene begins to build.</summary>
    [NotAuthored]
    public bool IsLoading { get; private set; }

    public bool IsInitialized => _manager is not null;

    private GameManager Manager => _manager ?? throw new InvalidOperationException("The scene manager is not initialised.");

    public void Init(GameManager gameManager, References references)
    {
        _manager = gameManager;
        Register(new BattleSceneModel(gameManager, references.GameScene.Battle));
        if (gameManager.Settings.Development.WorldMap)
            Register(new GlobalMapSceneModel(gameManager, references.GameScene.GlobalMap));
    }

    public void Dispose()
    {
        StopAll();
        foreach (var scene in _sceneModels.Values)
            scene.Dispose();
        _sceneModels.Clear();
        _sceneLoadings.Clear();
        (_manager, _currentLoadRequest, CurrentScene) = (null, null, null);
        IsLoading = _isLoadingHide = false;
    }

    /// <summary>A request is waiting or not yet fulfilled.</summary>
    public bool IsLevelLoading() => _currentLoadRequest is not null || _sceneLoadings.Count > 0;

    public AsyncValue SwitchLevel(string id)
    {
        if (CurrentScene is not null)
        {
            CurrentScene.SceneController?.UiController.LockUi(new UiLock("location_screen"));
            _manager?.DialogsManager.CloseAllDialogs();
        }

        OnCurrentSceneLoadComplete = null;
        var request = new RequestScene(id);
        _manager?.AsyncDataUpdater.Require(request.GetLoadScene);
        _sceneLoadings.Enqueue(request);
        return request.GetLoadScene;
    }

    public AsyncValue LoadBattle() => SwitchLevel(Manager.References!.GameScene.Battle.Id);

    public AsyncValue LoadGlobalMap() => SwitchLevel(Manager.References!.GameScene.GlobalMap.Id);

    public AsyncValue UnloadScene()
    {
        CompleteMoment();
        _sceneLoadings.Clear();
        return SwitchLevel("");
    }

    protected override void OnUpdate()
    {
        if (_manager is null || _currentLoadRequest is not null || !_sceneLoadings.TryDequeue(out _currentLoadRequest))
            return;

        OnCurrentSceneLoadComplete = null;
        IsLoading = true;
        Run(Switch(_currentLoadRequest.Id));
    }

    private void Register(SceneModel scene) => _sceneModels[scene.Description.Id] = scene;

    private bool IsGlobalMap(string id) => id == Manager.References?.GameScene.GlobalMap.Id;

    private IEnumerator Switch(string id)
    {
        Manager.PerformanceTracker.StartMoment(SwitchMoment, "", null);
        StartTracking(id);
        Manager.BenchmarkingController.Metrics.OnSceneLoadStarted(IsGlobalMap(id));
        Manager.ExceptionHandlingManager.StartHandling();
        HideCurrent();
        while (_isLoadingHide || Manager.RequestManager.ServerTimeRequester is not { HasNetwork: true })
            yield return Wait.FrameEnd;

        if (Manager.IsSessionExpired)
        {
            CompleteMoment();
            yield break;
        }

        if (id.Length == 0)
        {
            FinishUnload();
            yield break;
        }

        if (Manager.World is not null)
            Manager.AfkSimulationManager.StartOffline();
        while (Manager.AfkSimulationManager.AfkSimulationIsInProgress)
            yield return null;

        var scene = CurrentScene = _sceneModels[id];
        Manager.ShaderVariantsController.OnStartLoadCurrentScene();
        Manager.MaterialEffectsManager.Release();
        scene.Load();
        for (var elapsed = 0f; !scene.CheckCompleteLoading(); elapsed += Stage.Time.Delta)
        {
            if (elapsed > ProgressPeriod)
            {
                Manager.UpdateLoadingSceneProgress(scene.Progress);
                elapsed = 0;
            }

            yield return null;
        }

        Stage.Scenes.SetActive(scene.Description.SceneName);
        scene.OnShown += HandleShown;
        scene.Show();
        IsLoading = false;
    }

    private void StartTracking(string sceneId)
    {
        var movement = Manager.World?.GlobalMapMovement;
        var place = movement?.GlobalMapLocationDescription;
        var level = place?.Levels[Math.Clamp(movement!.CurrentLevel, 0, place.Levels.Count - 1)];
        Manager.LogInfo($"SwitchLevel scene = {sceneId}, location = {place?.Id}, level = {movement?.CurrentLevel ?? 0}");
        _tracker.Start(sceneId, place?.Id ?? "", level?.Id ?? "");
    }

    private void HideCurrent()
    {
        if (CurrentScene is null)
            return;

        _isLoadingHide = true;
        CurrentScene.OnHidden += HandleHidden;
        CurrentScene.Hide();
    }

    private void HandleHidden(SceneModel scene)
    {
        scene.OnHidden -= HandleHidden;
        _isLoadingHide = false;
    }

    private void HandleShown(SceneModel scene)
    {
        scene.OnShown -= HandleShown;
        CollectGarbage();
        Manager.ExceptionHandlingManager.StopHandling();
        FinishRequest();
        _tracker.Finish(Manager.References!.GameScene.GlobalMap.Id, Manager.AnalyticsManager);
        Manager.BenchmarkingController.Metrics.OnSceneLoadFinished(scene is GlobalMapSceneModel);
        OnLoadScene?.Invoke();
        var complete = OnCurrentSceneLoadComplete;
        OnCurrentSceneLoadComplete = null;
        if (_sceneLoadings.Count == 0)
            complete?.Invoke();
        CompleteMoment();
    }

    /// <summary>The old location's garbage goes now, and not in the middle of a fight.</summary>
    private void CollectGarbage()
    {
        if (_hasShownScene && Stage.Display is not null)
            Stage.Assets.Tidy(ProcessMemory.GiveBack);
        else if (!StartMemory.IsInUse)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false); // The start mustn't take longer.
        if (!_hasShownScene)
        {
            StartMemory.Release();
            if (Stage.Display is not null)
                Run(FreeRegularly());
        }
        _tidying?.Stop();
        if (Stage.Display is not null)
            _tidying = Run(TidyAtRest(_hasShownScene ? LongRest : ShortRest));
        _hasShownScene = true;
    }

    /// <summary>
    /// Reading the content, building the location and compiling its shaders leave much behind. Nobody feels that the picture stands still
    /// for a tenth of a second while they do nothing; after journeys it may be two, so that waits until they have put the game aside.
    /// </summary>
    private IEnumerator TidyAtRest(float restNeeded)
    {
        yield return Wait.Seconds(SettlingTime);
        Task.Run(ProcessMemory.GiveBackNative);
        for (var rest = 0f; rest < restNeeded; rest = IsResting() ? rest + Stage.Time.Delta : 0)
            yield return null;
        Stage.Assets.Pack();
        ProcessMemory.GiveBack();
        StartMemory.KeepSmallPages();
        yield return Wait.Seconds(1); // What was collected leaves the graphics card, too.
        Task.Run(ProcessMemory.GiveBackNative);
    }

    /// <summary>For some milliseconds libraries can't take memory meanwhile, so it waits until the player touches nothing.</summary>
    private IEnumerator FreeRegularly()
    {
        while (true)
        {
            yield return Wait.RealSeconds(FreeingPeriod);
            if (Stage.Input.IsIdle)
                Task.Run(ProcessMemory.GiveBackGrowth);
        }
    }

    private bool IsResting() => Stage.Input.IsIdle && Manager.Player?.Character.Movement.Direction is null;

    private void FinishUnload()
    {
        Stage.Log.Info("CurrentScene = null;");
        CurrentScene = null;
        FinishRequest();
        IsLoading = false;
        OnUnloadScene?.Invoke();
    }

    private void FinishRequest()
    {
        _currentLoadRequest?.GetLoadScene.Finish();
        _currentLoadRequest = null;
    }

    private void CompleteMoment() => _manager?.PerformanceTracker.CompleteMoment(SwitchMoment, "", null);
}
