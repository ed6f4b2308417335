using System.Collections;
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <content>The order in which the scene is built, until the simulation starts.</content>
public sealed partial class BattleController
{
    private const string InitMoment = "battle_controller_init";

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
        Location = World.GlobalMap.ReloadOrGenerateLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel);
        World.GlobalMap.SetAsCurrent(Location);
        IsHome = movement.IsInsideHomeLocation;
        LocationGrid.Setup(Location, manager);
        World.Providers.SpatialPartitioning.SetRuntimeSpatialPartitioningProvider(new BattleSpatialPartitioningProvider(LocationGrid));

        NavMeshGridIntegrator.Init(Owner, LocationGrid.SpaceTransform);
        ReportLocation();

        World.Player.Codex.Pets.EnsurePetsDiscovered();
        EngineController = new BattleEngineController(manager, this);
        InitScenery();
        InitFeatures();
        // The loading screen covers the world, and drawing it would take the processor from those who build it.
        CameraSystemController.LocationCamera.Enabled = false;
        LocationController.InitAsync(manager, this, Location, HandleLocationBuilt);
    }

    private void InitScenery()
    {

        InitSky();
        FxManager.Init(Manager);

        // Awaits SpriteRenderController: Init.

        UseTargetController.Init(Manager, rotationSyncEnabled: false);
        EnemyTargetController.Init(Manager, rotationSyncEnabled: false);
    }

    private void InitFeatures()
    {
        TeleportController = AddFeature(new TeleportController(this));
        TutorialController = AddFeature(new TutorialController(this));
        _cursedNexusController = new CursedNexusController(this);
        BattlepassesController = AddFeature(new BattlepassesController(this));
        AddFeature(new QuestBookController(this));
        AddFeature(new MasteringController(this));
        AddFeature(new VipController(this));
        _difficultiesController = AddFeature(new LocationDifficultiesController(this));
        if (Location.AggressiveBot is { } bot)
            _aggressiveBotController = AddFeature(new LocationAggressiveBotController(this, bot));
        CanyonChallengeController = AddFeature(new CanyonChallengeController(this));
    }

    private void HandleLocationBuilt()
    {
        Player.ShopV2Model.PopulatePacks();
        TouchZoomController.Init(Manager);
        BuilderController.Init(Manager, this);

        // Awaits ReplayController: Init, with the DefenceOverviewController.
        BinocularsController.Init(this);

        InvasionController = AddFeature(new InvasionController(this));

        LocationController.SnapDecorToFloor(BuilderController.SnapToFloor);

        _webShopDelivery = new ShopV2WebShopDelivery(Manager);
        Run(Populate());
    }

    private IEnumerator Populate()
    {
        if (LocationController.Live is { } live)
            yield return live.PoolController.PrePoolingProcessStage2();

        CreateDragboxViews();
        PartialCharactersController.Init(Manager, this);
        PlacePlayer();
        Location.Characters.SetBattle(true);
        CameraSystemController.Init(Manager, this, PlayerCharacter.Transform);
        BattleUiController.Init(Manager, this);
        yield return SpawnCharacters();
        CameraSystemController.LocationCamera.Enabled = _3dRenderEnabled;
        yield return LoadTrees();
        StartBattle();
        InitLateFeatures();
        CompleteInit();
    }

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
        Manager.GamepadManager.IsEnabled = false;
        Manager.SoundManager.SetListener(AudioListener);
        Manager.SoundManager.PlayMusic(Location.Description.MusicTheme, loop: true);
        SunLightSystem.InitLighting();
        BattlePhysics = new BattlePhysics(Stage.Physics, Manager.GameSpeed);
        World.GlobalMapMovement.SetCurrentLevelAsPrev();
        LocationController.InitBehaviourTreeIntegration();
        LocationController.Live?.EnterLocation();

        AddFeature(new ScenariosController(this)).Init();
        SetBattle(true);
        World.Tutorial.UpdateOnEnterLocation();
        Player.SpiritCaveModel.UpdateOnEnterLocation(Location.Description);
        Manager.DailyRewardsManager.OnInitBattleOrGlobalMap();
        Manager.NewsManager?.UpdateNews();
        Manager.DialogsManager.TryClearDialogsOnLocationEnter();
        Manager.UiManager.TooltipsController.ClearTooltips();


        SpiritCaveController.Init(this);

        BattleAnalytics = new BattleAnalytics(this, PlayerLocationEntrance.Entrance.IsTeleport);
        World.SimulationExecution.EnterExecutionScope(IsHome);
        OnInited?.Invoke();
        Manager.GameSceneManager.OnCurrentSceneLoadComplete += AfterLoadingScreenVanishes;
    }

    private void InitLateFeatures()
    {
        // Awaits NetController: Init, and launch it in a multiplayer location.
        Listen(Location.Buildings, nameof(Location.Buildings.Added), OfferWorkbenchUpgrade);
        WeatherController.UpdateWeatherEffects();


        CrittersManager.Init(this);

        FootEffectsManager.Init(this);
        Get<PlayerCharacterSpeechController>()?.Init(World);

        WaterSplashManager.Init(this);

        // Awaits ClanPvPController: Init.

        InitPets();
        AddFeature(new CatchSystemController(this));
        BattleDialogsPresenter.Init(Manager, this);
        PetController.OnLocationEnter();
        _cursedNexusController?.PreloadMobs();

        ContextOffersController = new BattleContextOffersController(Manager, this);

        // Awaits ClanManager: connect and report the location; on the own clan base, watch the player's state and permission.

        // A run that was left in the middle needs its scores before anybody uses the altar.
        if (World.GlobalMapMovement.GlobalMapLocationDescription.Id == World.References.CanyonChallengeDescription.Location)
            Manager.LadderManager.CanyonLadderManager.SendGetConfig(null, silent: true);
    }

    private void CompleteInit()
    {
        BattlePhysics?.PrewarmColliderIslands();
        foreach (var view in _characters.Values)
            view.InitMarkerDeferred();
        Inited = true;
        // Awaits ChatManager: Init, where the location has chat.
        Manager.PerformanceTracker.CompleteMoment(InitMoment, "", _momentPayload);
    }

    private void AfterLoadingScreenVanishes()
    {
        Manager.BehaviorDesignerManager.SetRuntimeMode(true);

        // Awaits ReplayManager: write the start record.

        if (PlayerController.CheckReviveRequirements())
            Run(PlayerController.WakeUpBehavior());

        TryShowIntro();
        // They would wait for the death screen, and its keys for them. The next scene shows them.
        if (!Player.Character.IsDead)
            AddStartPresenters();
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

        BattleDialogsPresenter.Add(new RewardCalendarDialogPresenter(Manager));

        // Awaits QuestionnaireManager: the presenter of the QuestionnaireDialog.
        BattleDialogsPresenter.Add(new LocationWelcomeDialogPresenter(Manager, this));
    }

    private void ReleasePause()
    {
        if (EngineController is null)
            return;

        Manager.GamepadManager.IsEnabled = true;
        EngineController.ReleasePause();
        Manager.ReportPlayable();
        if (Player.Afk.Simulation.HasSimulationState)
            Player.Afk.Simulation.FinishOfflineState();
        Player.NavigationMap.ProcessPlayerEntranceEntered(PlayerLocationEntrance.Entrance);

        InvasionController.AfterLoadingScreenVanishes();
        if (!Location.Description.PersonalOfferSuppressed)
            Manager.ServerOfferManager?.TryShowPersonalOffer();
        ContextOffersController?.AfterLoadingScreenVanishes();

        BattlepassesController.AfterLoadingScreenVanishes();
        PlayerController.AfterLoadingScreenVanishes();

        LocationController.AfterLoadingScreenVanishes();

        _webShopDelivery?.AfterLoadingScreenVanishes();
        if (!Player.Character.IsDead)
            ShopV2InterruptedPayments.Resume(Manager);

        BattleUiController.Container.BattleNotificationController.AfterLoadingScreenVanishes();
        Manager.NewsManager?.AfterLoadingScreenVanishes();
    }

    private void SetBattle(bool isBattle)
    {
        BattlepassesController.SetBattle(isBattle);
        World.WorldEventBus.SetBattle(isBattle, Location);
    }

    private void ReportLocation()
    {
        var requirements = Location.CachedRequirementsForGeneration.Where(static met => met.Value).Select(static met => met.Key);
        Manager.CrashReporting.SetUserMetadata("brk_location", $"{Location.Description.Id}__v{Location.Version}");
        Manager.CrashReporting.SetUserMetadata("brk_location_gen", $"seed:{Location.Seed};{string.Join(';', requirements)}");
    }
}
