/*
 * Builds the scene, from Init to the release of the pause. Init loads the location, adds the first
 * parts and hands HandleLocationBuilt to LocationController; that callback starts the coroutine
 * Populate, which places the player, spawns the characters, loads the behaviour trees, starts the
 * battle and ends in CompleteInit. The scene manager's load event then calls
 * AfterLoadingScreenVanishes, which adds the start dialogs and registers ReleasePause for their
 * completion. Later steps use what earlier ones set, such as Location, PlayerCharacter and the
 * parts, so the order matters.
 */
using System.Collections;
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <content>The order in which the scene is built, until the simulation starts.</content>
public sealed partial class BattleController
{
    private const string InitMoment = "battle_controller_init";

    /// <summary>
    /// Kept in a field so that CompleteInit closes the moment with the same payload with which Init
    /// opened it.
    /// </summary>
    private Dictionary<string, string>? _momentPayload;

    /// <summary>Returns once the location has begun to build; the rest takes some frames.</summary>
    public void Init(GameManager manager)
    {
        (Manager, World) = (manager, manager.World!);
        var movement = World.GlobalMapMovement;
        _momentPayload = new() { ["location_id"] = movement.GlobalMapLocationDescription.Id };
        manager.PerformanceTracker.StartMoment(InitMoment, "", _momentPayload);

        PlayerController = new PlayerController(this);
        PlayerController.TryReviveDeadPlayer();
        BattleUiController.InitManagers(manager, this);
        // The grid, the crash metadata and AddFirstParts all read Location, so it has to be loaded
        // before them.
        Location = World.GlobalMap.ReloadOrGenerateLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel);
        World.GlobalMap.SetAsCurrent(Location);
        IsHome = movement.IsInsideHomeLocation;
        // Riding ends at the gate.
        if (World.Player.Transport is { IsActive: true } transport && transport.IsHorsebackLocationEnter())
            transport.ResetHorsebackLocationEnter();
        LocationGrid.Setup(Location, manager);
        World.Providers.SpatialPartitioning.SetRuntimeSpatialPartitioningProvider(new BattleSpatialPartitioningProvider(LocationGrid));

        ReportLocation();

        EngineController = new BattleEngineController(manager, this);
        // Comes before InitAsync, so the first parts are registered by the time
        // HandleLocationBuilt can run.
        AddFirstParts();
        // The loading screen covers the world, and drawing it would take the processor from those who build it.
        CameraSystemController.LocationCamera.Enabled = false;
        LocationController.InitAsync(manager, this, Location, HandleLocationBuilt);
    }

    /// <summary>
    /// Called back by InitAsync. Populate runs as a coroutine, so this method returns while most of
    /// the scene is still to come.
    /// </summary>
    private void HandleLocationBuilt()
    {
        Player.ShopV2Model.PopulatePacks();
        AddPartsOfBuiltLocation();
        LocationController.SnapDecorToFloor(BuilderController.SnapToFloor);
        Run(Populate());
    }

    /// <summary>
    /// Waits only for pooling, SpawnCharacters and LoadTrees. No yield follows the last of these,
    /// so StartBattle, the parts of the visit, OnPopulated and CompleteInit run in one go, with no
    /// frame between them.
    /// </summary>
    private IEnumerator Populate()
    {
        if (LocationController.Live is { } live)
            yield return live.PoolController.PrePoolingProcessStage2();

        CreateDragboxViews();
        PartialCharactersController.Init(Manager, this);
        PlacePlayer();
        Location.Characters.SetBattle(true);
        // Follows the player's transform, so PlacePlayer has to come first.
        CameraSystemController.Init(Manager, this, PlayerCharacter.Transform);
        BattleUiController.Init(Manager, this);
        yield return SpawnCharacters();
        // Init switched the camera off. It returns to the state last asked of Enable3dRender, so a
        // call with false during the build still counts.
        CameraSystemController.LocationCamera.Enabled = _3dRenderEnabled;
        yield return LoadTrees();
        StartBattle();
        AddPartsOfVisit();
        Parts.ForEach(static part => part.OnPopulated());
        // Those of quests and passes, which would otherwise come in the first frames that the player sees.
        while (Manager.BehaviorDesignerManager.HasLoadingTasks)
            Manager.BehaviorDesignerManager.UpdateLoading();
        CompleteInit();
    }

    /// <summary>
    /// Calls UpdateLoading until no task is left, giving up the frame whenever
    /// AcquireExecutionYield returns true. With nothing to load it finishes its time sample at
    /// once.
    /// </summary>
    private IEnumerator LoadTrees()
    {
        var sample = TimeSample.Get("BehaviorDesignerWorkingSet loading time ", 10);
        while (Manager.BehaviorDesignerManager.HasLoadingTasks)
        {
            if (LocationController.AcquireExecutionYield())
                yield return null;
            Manager.BehaviorDesignerManager.UpdateLoading();
        }

        sample.Finish();
    }

    private void StartBattle()
    {
        Player.RegularReward();
        PlayerController.PrepareBody();
        Listen(Player.Character, nameof(Player.Character.OnLevelChanged), HandleLevelChanged);
        // Stays off until ReleasePause enables it again, after the start dialogs.
        Manager.GamepadManager.IsEnabled = false;
        Manager.SoundManager.SetListener(AudioListener);
        Manager.SoundManager.PlayMusic(Location.Description.MusicTheme, loop: true);
        SunLightSystem.InitLighting();
        // Null until here, so any earlier EngineBasedUpdate skips the physics.
        BattlePhysics = new BattlePhysics(Stage.Physics, Manager.GameSpeed);
        World.GlobalMapMovement.SetCurrentLevelAsPrev();
        LocationController.InitBehaviourTreeIntegration();
        LocationController.Live?.EnterLocation();
    }

    private void EnterLocation()
    {
        SetBattle(true);
        World.Tutorial.UpdateOnEnterLocation();
        Player.SpiritCaveModel.UpdateOnEnterLocation(Location.Description);
        Manager.NewsManager?.UpdateNews();
        Manager.DialogsManager.TryClearDialogsOnLocationEnter();
        Manager.UiManager.TooltipsController.ClearTooltips();
    }

    /// <summary>
    /// Called in the middle of AddPartsOfVisit, so OnInited is raised while Inited is still false;
    /// CompleteInit sets that at the end of Populate.
    /// </summary>
    private void AnnounceInited()
    {
        World.SimulationExecution.EnterExecutionScope(IsHome);
        OnInited?.Invoke();
        Manager.GameSceneManager.OnCurrentSceneLoadComplete += AfterLoadingScreenVanishes;
    }

    private void CompleteInit()
    {
        BattlePhysics?.PrewarmColliderIslands();
        foreach (var view in _characters.Values)
            view.InitMarkerDeferred();
        // Set after the colliders and markers are prepared, because OnUpdate starts its work as
        // soon as this is true.
        Inited = true;
        Manager.PerformanceTracker.CompleteMoment(InitMoment, "", _momentPayload);
    }

    private void AfterLoadingScreenVanishes()
    {
        BattleUiController.AwaitTutorial();
        Manager.BehaviorDesignerManager.SetRuntimeMode(true);
        Player.Replay.AssaultRecorder?.WriteStartReplay();
        if (PlayerController.CheckReviveRequirements())
            Run(PlayerController.WakeUpBehavior());

        TryShowIntro();
        // They would wait for the death screen, and its keys for them. The next scene shows them. A benchmark has nobody to close them.
        if (!Player.Character.IsDead && !Manager.BenchmarkingController.IsMeasuring)
            AddStartPresenters();
        // Registered even when no start presenters were added, since a dead player or a benchmark
        // needs the pause released as well.
        BattleDialogsPresenter.AddCompleteAction(ReleasePause);
        FrametimeAnalytics.AfterLoadingScreenVanishes();
    }

    private void AddStartPresenters()
    {
        BattleDialogsPresenter.Add(new GiftsPresenter(Manager, server: false));
        BattleDialogsPresenter.Add(new GiftsPresenter(Manager, server: true));
        BattleDialogsPresenter.Add(new CompensationDialogPresenter(Manager));

        BattleDialogsPresenter.Add(new InvasionResultDialogPresenter(this));

        BattleDialogsPresenter.Add(new WelcomeBackDialogPresenter(Manager));

        BattleDialogsPresenter.Add(new RewardCalendarDialogPresenter(this));
        BattleDialogsPresenter.Add(new QuestionnaireDialogPresenter(Manager));
        BattleDialogsPresenter.Add(new LocationWelcomeDialogPresenter(Manager, this));
        BattleDialogsPresenter.Add(new ChainOfferPresenter(this));
    }

    private void ReleasePause()
    {
        // EngineController is null once the player is leaving, and dialogs that complete after
        // that must not start the simulation.
        if (EngineController is null)
            return;

        Manager.GamepadManager.IsEnabled = true;
        EngineController.ReleasePause();
        Manager.ReportPlayable();
        if (Player.Afk.Simulation.HasSimulationState)
            Player.Afk.Simulation.FinishOfflineState();
        Player.NavigationMap.ProcessPlayerEntranceEntered(PlayerLocationEntrance.Entrance);

        if (!Location.Description.PersonalOfferSuppressed)
            Manager.ServerOfferManager?.TryShowPersonalOffer();
        // The parts hear of it only here, once the pause is released, and not in this class's own
        // AfterLoadingScreenVanishes, which runs before the start dialogs are through.
        Parts.ForEach(static part => part.AfterLoadingScreenVanishes());
        PlayerController.AfterLoadingScreenVanishes();
        LocationController.AfterLoadingScreenVanishes();
        Manager.DailyRewardsManager.AfterLoadingScreenVanishes();
        if (!Player.Character.IsDead)
            ShopV2InterruptedPayments.Resume(Manager);
        BattleUiController.Container.BattleNotificationController.AfterLoadingScreenVanishes();
        Manager.Parts.ForEach(static part => part.AfterLoadingScreenVanishes());
        BattleUiController.SetTutorialEnabledUi(new TutorialUiSwitches());
        // Scenarios below the owner begin last, when the parts and managers above have been told.
        Owner.Down<ScenarioController>().ForEach(static scenario => scenario.Begin());
    }

    /// <summary>
    /// Needs BattlepassesController from AddFirstParts and Location from Init.
    /// </summary>
    private void SetBattle(bool isBattle)
    {
        BattlepassesController.SetBattle(isBattle);
        World.WorldEventBus.SetBattle(isBattle, Location);
    }

    private void ReportLocation()
    {
        // Keeps the names of the requirements that were met. With seed 7 and a and b met but c
        // not, the metadata below reads "seed:7;a;b"; with none met it reads "seed:7;".
        var requirements = Location.CachedRequirementsForGeneration.Where(static met => met.Value).Select(static met => met.Key);
        Manager.CrashReporting.SetUserMetadata("brk_location", $"{Location.Description.Id}__v{Location.Version}");
        Manager.CrashReporting.SetUserMetadata("brk_location_gen", $"seed:{Location.Seed};{string.Join(';', requirements)}");
    }
}
