using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>The loading of a game: the bar, the creation of the player, the first scene, and the replacement of the progress.</content>
public sealed partial class GameManager
{
    /// <summary>The preference by which the next start begins a new progress.</summary>
    public const string ResetProgressKey = "reset_progress";

    /// <summary>Units of the loading bar that the first scene fills.</summary>
    private const int LoadingFirstSceneProgressTaskWeight = 10;

    private static readonly string[] OftenUsedWindows = ["shop_v2", "craft", "stats", "loot", "action_in_progress"];

    private AsyncValue? _unloading;
    private bool _isUnloading;
    private bool _wasPlayable;

    /// <summary>All that the start does is done, and the first scene is open. Stays true when the progress is replaced.</summary>
    public bool LoadCompleted { get; private set; }

    /// <summary>Replaces the running game by the given save. Ignored while that is going on already.</summary>
    public void ReloadProgress(RawNode save)
    {
        if (_isUnloading)
            return;

        _isUnloading = true;
        Lobby.ReloadData = save;
        DialogsManager.CloseAllDialogs();
        if (GameSceneManager.CurrentScene is null)
            Reload();
        else
            _unloading = GameSceneManager.UnloadScene();
    }

    /// <summary>The next start begins a new progress.</summary>
    public void ResetProgressAndQuit()
    {
        Stage.Preferences.Set(ResetProgressKey, 1);
        Stage.Preferences.Save();
        CloseApp();
    }

    internal void StartLoadingScreen()
    {
        InitialLoadingScreen.Init(this);
        LocationScreen.Init(this);
        var info = Resources.ReadText("Other/system_loading_info.json")
            ?? throw new FileNotFoundException("There is no system_loading_info.");
        SystemLoadingInfo = new SystemLoadingInfo(JSONUtil.ReadJsonText(info));
    }

    /// <summary>Loads the windows that players open first, one a frame.</summary>
    internal IEnumerator PrewarmWindows()
    {
        foreach (var id in OftenUsedWindows)
        {
            DialogsManager.PrewarmDialogTemplate(id);
            yield return null;
        }
    }

    /// <summary>Opens the world. After that the game is loaded.</summary>
    internal void OpenStartScene()
    {
        LogMemory("profile");
        LogInfo("step InitStartScene V2");
        ConfirmQuality();
        Player!.NavigationMap.Populate();
    }

    /// <summary>The simulation runs and takes the player's input. The first time, that is the end of the start.</summary>
    internal void ReportPlayable()
    {
        if (!_wasPlayable)
            Run(EndStart());
        _wasPlayable = true;
    }

    private void CompleteLoading()
    {
        if (!LoadCompleted)
        {
            LogInfo($"Application load time: {MillisecondsSinceStart} ms");
            AnalyticsManager.SendApplicationLoadingTime(MillisecondsSinceStart / 1000.0);
            StartAssets.Remember(Stage);
            PerformanceTracker.CompleteAppStartup();
        }

        LoadCompleted = true;
        ExceptionHandlingManager.StopHandling();
        IngameMaintenance.StartHandling();
        SaveFailureManager?.OnSceneChanged();
    }

    /// <summary>Ends the old game and runs the start's later steps for the new one.</summary>
    private void Reload()
    {
        _unloading = null;
        LogInfo("Reload progress");
        StopAll();
        CryptoManager.Dispose();
        IngameMaintenance.Dispose();
        DialogsManager.Dispose();
        _retryPrompt.Forget();
        GoldShopManager?.ClearStoredTransactions();
        DisposeGame();

        CryptoManager.Init(this, new SaveFolder(Stage.Folders.Persistent));
        DialogsManager.Init(this);
        IngameMaintenance.Init(this);
        ExceptionHandlingManager.StartHandling();
        _isUnloading = false;
        _graph.Reload();
        SaveSyncManager.DisableSaveSyncOnReload();
    }

    /// <param name="scene">How much of the first scene is loaded, 0 to 1.</param>
    private void ShowProgress(float scene)
    {
        if (LoadCompleted)
            return;

        var tasks = _graph.LoadingTasks;
        var done = tasks.Count(task => task.IsDone) + (int)(LoadingFirstSceneProgressTaskWeight * Math.Clamp(scene, 0, 1));
        InitialLoadingScreen.SetStep(done, tasks.Count + LoadingFirstSceneProgressTaskWeight);
    }

    private IEnumerator ReportFirstFrame()
    {
        yield return Wait.FrameEnd;
        LogInfo($"First frame after {MillisecondsSinceStart} ms");
        LogInfo($"[METRIC] Start scene loaded in {MillisecondsSinceStart / 1000}s");
    }

    private IEnumerator EndStart()
    {
        yield return Wait.FrameEnd;
        LogInfo($"Playable after {MillisecondsSinceStart} ms");
        OfferCrashReport();
    }

    private long MillisecondsSinceStart => (long)(DateTime.Now - Settings.StartTime).TotalMilliseconds;
}
