using System.Collections.Concurrent;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <content>What happens in a frame, and when the application is paused or quits.</content>
public sealed partial class GameManager
{
    /// <summary>Seconds; a younger save isn't repeated when the game is put aside.</summary>
    private const double FreshSave = 4;

    /// <summary>Seconds; an older save is renewed while the player thinks about quitting.</summary>
    private const double RecentSave = 10;

    private static readonly FrameMarker QueueMarker = new("ProcessThreadActionQueue");
    private static readonly FrameMarker StepsMarker = new("AsyncDataUpdater.CallUpdate");
    private static readonly FrameMarker TreesMarker = new("BehaviorDesignerManager.Update");
    private static readonly FrameMarker EnginesMarker = new("Engines.Update");

    private static readonly ConcurrentDictionary<Type, FrameMarker> PartMarkers = [];

    private bool _stepEnded;
    private TemplatePreloader? _templates;

    /// <summary>The player has come back to the game's window, perhaps from a page that the game has opened.</summary>
    public event Action? OnApplicationFocus;

    public bool ApplicationPause { get; private set; }

    public bool ApplicationFocus { get; private set; } = true;

    /// <summary>On a desktop the game goes on while the player uses another window.</summary>
    private bool RunsUnfocused => Settings.Platform == SocialPlatform.Other && !Settings.Development.TestApplicationFocusInEditor;

    /// <summary>Saves before the game is put aside, unless that has just happened.</summary>
    public void SaveOnApplicationEvent()
    {
        if (Player is not null && !IsSessionExpired && TsNow.Now - CryptoManager.TsLastSave > FreshSave)
            CryptoManager.SaveWithinExit();
    }

    /// <summary>The back key or the gamepad's back button was used. While the game loads or is offline only windows hear it.</summary>
    public void GoBack()
    {
        if (!IsSessionExpired && LoadCompleted && RequestManager.ServerTimeRequester is { HasNetwork: true })
            HandleBackKey();
        else
            DialogsManager.HandleNativeReturn();
    }

    protected override void OnUpdate()
    {
        using (QueueMarker.Begin())
            _mainThread.Drain();
        Reminders.Update();
        CrashJournal?.Note(CrashReporting.UserMetadata, CrashReporting.Version);
        if (IsSessionExpired)
            return;

        if (_unloading is { IsDone: true })
            Reload();
        using (StepsMarker.Begin())
            AdvanceSteps();
        if (LoadCompleted && RequestManager.ServerTimeRequester is { HasNetwork: true })
        {
            if (Player is not null)
                Parts.ForEach(UpdatePart);
            using (TreesMarker.Begin())
                BehaviorDesignerManager.UpdateLoading();

            using (EnginesMarker.Begin())
                AdvanceClocks();
        }
    }

    protected override void OnLateUpdate() =>
        Stage.Time.IsHurried = (InitialLoadingScreen.IsShow || LocationScreen.IsShow) && !DialogsManager.HasDialogs;

    protected override void OnPause(bool paused)
    {
        ApplicationPause = paused;
        if (Player is not null)
            Reminders.SetPaused(paused);
        VibrationManager.StopVibration();
        Parts.Find<AdsManager>()?.Current.OnPause(paused);
        LogInfo(paused ? "Application paused" : "Application resumed");
        FollowForeground();
        if (!paused)
            return;

        RequestManager.FlushRequestStatistics();
        SaveOnApplicationEvent();
    }

    protected override void OnFocus(bool focused)
    {
        ApplicationFocus = focused;
        if (!RunsUnfocused)
        {
            LogInfo(focused ? "Application focus gained" : "Application focus lost");
            FollowForeground();
            if (!focused)
                SaveOnApplicationEvent();
        }

        if (focused)
            OnApplicationFocus?.Invoke();
    }

    protected override void OnQuit()
    {
        LogInfo("Application quit");
        CrashJournal?.End();
        if (Player is null)
        {
            Reminders.ClearAll();
            return;
        }

        Reminders.End();
        SaveOnApplicationEvent();
        CryptoManager.Dispose();
        Parts.Find<IClanManager>()?.Dispose();
    }

    private static void UpdatePart(IGamePart part)
    {
        using (PartMarkers.GetOrAdd(part.GetType(), static type => new FrameMarker(type.Name + ".Update")).Begin())
            part.OnFrame();
    }

    /// <summary>The clock stands still in the background, and goes on from a fresh server time.</summary>
    private void FollowForeground()
    {
        var hasFocus = ApplicationFocus || RunsUnfocused;
        _tsNow?.UpdateOfflineStatus(ApplicationPause, hasFocus);
        if (hasFocus && !ApplicationPause)
            RequestManager.ServerTimeRequester?.ScheduleUpdateNow();
    }

    /// <summary>Steps that end at once don't cost the steps behind them a frame.</summary>
    private void AdvanceSteps()
    {
        var isIdle = true;
        do
        {
            _stepEnded = false;
            AsyncDataUpdater.CallUpdate();
            isIdle &= !_stepEnded;
        }
        while (_stepEnded);

        if (isIdle && !LoadCompleted && _graph.GetRequestManager.IsDone && !Settings.Development.Repeatable)
            (_templates ??= new TemplatePreloader(Stage)).Continue();
    }

    /// <summary>The simulation runs on server time: it waits whenever that clock does.</summary>
    private void AdvanceClocks()
    {
        var before = TsNow.Now;
        _tsNow!.Update(Stage.Time.Delta);
        var passed = TsNow.Now - before;
        if (Engine is null || passed <= 0 || TsNow.IsOffline)
            return;

        GameSpeed.Update(passed);
        Engine.Update(passed, GameSpeed.GetSpeedModifier());
        if (!Engine.IsPaused && Player is not null)
            Player.AddPlayingTime(passed);
    }

    private void HandleBackKey()
    {
        if (DialogsManager.HandleNativeReturn() || BattleController?.BattleUiController.HandleBack() == true)
            return;
        if (UiManager.TooltipsController.Shown is { } tooltip)
        {
            tooltip.Hide();
            return;
        }

        if (Player is not null && TsNow.Now - CryptoManager.TsLastSave > RecentSave)
            Player.DemandingSave.SetLogicSave();
        SystemMessageDialog.ShowCloseApp();
    }
}
