/*
 * Builds the whole player in one constructor run: it takes the saved record and the world, readies
 * resources and the character, then creates the models that the other areas expose. The order
 * carries dependencies, as later models receive earlier ones: Resources goes into DovecoteModel
 * and that into SpiritCaveModel, while Donut goes into PlayerTransactionsModel and that into
 * TopUpOffers. A new player's record is initialised once these models stand, and the subscription
 * to the world's event bus closes the run.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>The player: all models over the saved player record. Each area declares its models in a file of its own.</summary>
public sealed partial class Player : Entity
{
    /// <summary>
    /// Levels and state read and write this record directly: Exp, IsRevived and the playing time
    /// have no second copy in Player.
    /// </summary>
    private readonly PlayerData _data;
    private readonly World _world;

    /// <summary>A model may use those before it. The world doesn't know the player yet.</summary>
    public Player(PlayerData data, World world)
        : base("0")
    {
        _data = data;
        _world = world;
        Description = world.References.PlayerDescription;
        // Gets a player whose models are still null, so its constructor must not read them. It has
        // to exist before its handlers are attached to Pets below.
        EventDispatcher = new PlayerEventSpecializationDispatcher(this);
        // Falls back to quantile q0 when the configured payer quantile isn't in the table. The
        // lookup needs _world, so that is set first.
        Quantile = FindQuantile();
        CountLaunch();
        Resources = new ResourceCollection(data.Resources, world);
        // Attached before the models are built, so resource changes made during their construction
        // already reach the bus.
        Resources.Changed += world.WorldEventBus.SendPlayerResourceChanged;
        Donut = (StaticResource)Resources[DonutResourceId];
        Donut.SetPrivateSet(true);
        Energy = (RecoveryResource)Resources[EnergyResourceId];
        // Copied once: a recovery resource added to Resources later would not be advanced by
        // Update.
        _recoveryResources = [.. Resources.Values.OfType<RecoveryResource>()];
        // The new id is written into the record, so later loads of the saved record reuse it.
        if (string.IsNullOrEmpty(data.CharacterInstanceId))
            data.CharacterInstanceId = world.WorldObjectSystem.GenerateInstanceId();
        // Has to run before CharacterModel receives the same record, or the gaps of an old save
        // would reach it as nulls.
        InitPlayerCharacterData(data.Character);
        var avatar = world.References.Avatars[PlayerDescription.AvatarId];
        Character = new CharacterModel(avatar, data.CharacterInstanceId, data.Character, isPlayer: true, world);
        // Moving this above Resources, or below SpiritCaveModel, would still compile but pass
        // null.
        DovecoteModel = new DovecoteModel(data.DovecoteData, Resources, world);
        DailyRewards = new DailyRewardSystemModel(data.DailyRewards, world);
        RewardCalendar = new RewardCalendarModel(data.RewardCalendar, world);
        CanyonChallengeModel = new CanyonChallengeModel(data.CanyonChallenge, world);
        SpiritCaveModel = new SpiritCaveModel(data.SpiritCave, DovecoteModel, world);
        DeathReasons = new DeathReasonsModel(data.DeathReasons);
        VisitedLocations = new VisitedLocationsModel(data.VisitedLocations);
        ShopInbox = new ShopV2Inbox(data.ShopV2Inbox.Items, world);
        AchievementsSystem = new AchievementsSystem(data.Achievements, world);
        SettlerDiary = new SettlerDiaryModel(data.SettlerDiary, world);
        Invasion = new InvasionModel(data.Invasion, world);
        PlayerTransactionsModel = new PlayerTransactionsModel(data.Transactions, Donut);
        QuestPoolCollection = new(world.References.QuestPoolsDescription, data.QuestPoolCollectionData, world);
        Vips = new VipsModel(data.Vips, world);
        TechnologiesModel = new TechnologiesModel(data.Technologies, world);
        Recipes = new RecipesModel(data.RecipesData, world);
        ContextOffersSystem = new ContextOffersSystem(data.ContextOffersSystemData, world.UserPersonalConfig.OfferMode, world);
        Wagon = new WagonModel(data.Wagon, world);
        LadderPlayerCache = new LadderPlayerCacheModel(data.LadderPlayerData.PlayerCache);
        Deliveries = new DeliveriesModel(data.Deliveries);
        TopUpOffers = new TopUpOffersModel(data.TopUpOffers, PlayerTransactionsModel, world);
        FortuneWheels = new FortuneWheelsModel(data.FortuneWheelsData, world);
        AutoUseSettings = new AutoUseSettingsModel(data.AutoUseSettingsData, world);
        SignificantEventSystem = new SignificantEventSystemModel(world.UserPersonalConfig.SignificantSystemConfig, data, world);
        ChainOffersModel = new ShopV2ChainOffersModel(data.ShopV2Data, world);
        ShopV2Model = new ShopV2Model(data.ShopV2Data, world);
        SubscriptionsHistory = new SubscriptionsHistoryModel(data.SubscriptionsHistory);
        ClanBuildingPassiveBonuses = new ClanBuildingPassiveBonuses(data.BuildingPassiveBonuses);
        Clan = new ClanPlayerModel(data.ClanData, world.UserPersonalConfig.ClanPermissionDenied);
        ClanPvP = new ClanPvPModel(data.ClanPvPData, world);
        RequestStashSystem = new BuilderRequestStashSystemModel(data.RequestStashSystem, world);
        DemandingSave = new DemandingSaveModel(data, Description.DemandingSave);
        Replay = new ReplayModel(data.ReplaysData, world);
        Pets = new PetsSystem(data.PetsData, world);
        Pets.Pets.CurrentPetChanged += EventDispatcher.ProxyOnCurrentPetChanged;
        Pets.PetWorkers.WorkerChanged += EventDispatcher.ProxyOnPetWorkerChanged;
        Transport = new TransportModel(data.Transport, world);
        AdsSystemModel = new AdsSystemModel(data.AdsSystemData, world);
        RegularMigrations = new RegularMigrationsModel(data.RegularMigrations, world);
        EquipHistory = new EquipHistoryModel(data.EquipHistory);
        AIChat = new AIChatModel(data.AIChatData, world);
        // Receives this player while NavigationMap, Afk, Codex and others below are still null, so
        // its constructor must not read them.
        Cooking = new CookingModel(data.CookingData, this, world);
        NavigationMap = new NavigationMapModel(data.NavigationMap, world);
        DayNightTime = new DayNightTimeModel(data, world.References.DayNightTime);
        // BattlepassLevel goes through the world, so world.BattlepassSystem has to exist before
        // the player is built.
        DayNightTime.SetLevel(BattlepassLevel);
        Afk = new AfkModel(data, world);
        Codex = new CodexBookModel(data.Codex, world);
        PlayerGifts = new PlayerGiftsModel(world);
        VersionGifts = new VersionGiftsModel(data.VersionGifts, world);
        News = new NewsModel(data.News, world);
        MasteryTokens = new MasteryTokensModel(data.MasteryTokens, world);
        MasteryAbilities = new MasteryAbilitiesModel(data.MasteryAbilities, world);
        if (data.FirstLaunchTs == 0)
            InitNewPlayer();
        SetBuildInfo(data.DataVersion);
        // Comes last so that the bus can't call into a player whose models are still null.
        world.WorldEventBus.Subscribe(this);
    }

    public PlayerDescription Description { get; }

    public DemandingSaveModel DemandingSave { get; }

    public SignificantEventSystemModel SignificantEventSystem { get; }
}
