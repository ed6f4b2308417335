/*
 * Registers the scene's parts in three stages that follow the build: AddFirstParts from Init,
 * AddPartsOfBuiltLocation once the location is built, and AddPartsOfVisit after the battle has
 * started. Parts.Add hands back the part, so properties such as TeleportController are filled in
 * the same step. A registered part is then reached by the broadcasts over Parts, among them
 * EngineBasedUpdate, OnFrame, OnPopulated and AfterLoadingScreenVanishes.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Client.Story;

namespace Murvel.Client.Places;

/// <content>
/// What the scene is made of, in the order in which it begins. A new feature is a class and a line here, and hears of all later phases.
/// </content>
public sealed partial class BattleController
{
    private PartList<IBattlePart, BattleController> Parts => field ??= new(this);

    /// <summary>The location's model is there, and nothing of it to be seen.</summary>
    private void AddFirstParts()
    {
        Parts.Add(NavMeshGridIntegrator);
        Parts.Add(SunLightSystem);
        Parts.Add(WeatherController);
        Parts.Add(WeatherLightningController);
        Parts.Add(FxManager);
        Parts.Add(UseTargetController);
        Parts.Add(EnemyTargetController);
        Parts.Add(new CullingController(this));
        Parts.Add(AnimatedLightsManager);
        Parts.Add(Undertaker);
        TeleportController = Parts.Add(new TeleportController(this));
        TutorialController = Parts.Add(new TutorialController(this));
        // EnterLocation reaches this controller through SetBattle, so it has to exist before the
        // parts of the visit are added.
        BattlepassesController = Parts.Add(new BattlepassesController(this));
        Parts.Add(new CodexBookController());
        Parts.Add(new QuestBookController(this));
        Parts.Add(new SettlerDiaryController(this));
        Parts.Add(new MasteringController(this));
        Parts.Add(new VipController(this));
        CanyonChallengeController = Parts.Add(new CanyonChallengeController(this));
        // Without a MasterMind the property stays null, and its users must expect that.
        if (Location.MasterMind is { } masterMind)
            LocationMasterMindV2Controller = Parts.Add(new LocationMasterMindV2Controller(this, masterMind));
        if (Location.AggressiveBot is { } bot)
            Parts.Add(new LocationAggressiveBotController(this, bot));
        Parts.Add(new LocationDifficultiesController(this));
        Parts.Add(LocationActions);
        Parts.Add(ProjectileScenariosManager);
        Parts.Add(MobStealthVoiceSpeechController);
    }

    /// <summary>The ground and the buildings stand, but nobody on them.</summary>
    private void AddPartsOfBuiltLocation()
    {
        Parts.Add(TouchZoomController);
        Parts.Add(BuilderController);
        Parts.Add(ReplayController);
        Parts.Add(DefenceOverviewController);
        Parts.Add(BinocularsController);
        InvasionController = Parts.Add(new InvasionController(this));
        ChatManager = Parts.Add(new ChatManager(Manager, Location));
        Parts.Add(new ShopV2WebShopDelivery(Manager));
    }

    /// <summary>The characters stand.</summary>
    private void AddPartsOfVisit()
    {
        Parts.Add(new ScenariosController(Manager, Owner, isGlobalMap: false));
        // Sits between two registrations on purpose of order: it needs BattlepassesController from
        // the first stage, and it runs before OnInited is raised.
        EnterLocation();
        Parts.Add(SpiritCaveController);
        // Reads PlayerLocationEntrance, which starts out null, so the entrance must have been
        // chosen by now.
        BattleAnalytics = Parts.Add(new BattleAnalytics(this, PlayerLocationEntrance.Entrance.IsTeleport));
        // Listeners of OnInited run here, before the parts below exist. For them PetController,
        // ClanPvPController and ContextOffersController are not yet set by this stage.
        AnnounceInited();
        Parts.Add(new NetController(this));
        Parts.Add(new BattleSpecialOfferListener(this));
        Parts.Add(CrittersManager);
        Parts.Add(FootEffectsManager);
        // Optional: where Get finds no such controller, nothing is registered and the visit goes
        // on.
        if (Get<PlayerCharacterSpeechController>() is { } speech)
            Parts.Add(speech);
        Parts.Add(WaterSplashManager);
        ClanPvPController = Parts.Add(new ClanPvPController(this));
        PetController = Parts.Add(new PetController(this));
        Parts.Add(GainPlayerAttackSpeedPerkController);
        Parts.Add(new IncubatorController(this));
        if (IsHome)
            Parts.Add(new MurvelHousesController(this));
        Parts.Add(new CatchSystemController(this));
        Parts.Add(BattleDialogsPresenter);
        Parts.Add(new CursedNexusController(this));
        // Until this line has run, ShowOfferOnLocationLeave finds null, logs an error and turns to
        // ShopV2FboHelper instead.
        ContextOffersController = Parts.Add(new BattleContextOffersController(this));
        Parts.Add(new ClanVisitController(this));
    }
}
