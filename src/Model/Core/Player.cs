namespace Murvel.Model.Core;

/// <summary>The player: all models over the saved player record. Each area declares its models in a file of its own.</summary>
public sealed partial class Player
{
    private readonly PlayerData _data;
    private readonly World _world;

    /// <summary>A model may use those before it. The world doesn't know the player yet.</summary>
    public Player(PlayerData data, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.PlayerDescription;
        CountLaunch();
        // Awaits ResourceCollection: Quantile, Resources, Donut, Energy.
        // Awaits CharacterModel: the character's instance id, InitPlayerCharacterData, Character.
        // Awaits DovecoteModel: DovecoteModel.
        // Awaits DailyRewardSystemModel: DailyRewards.
        // Awaits RewardCalendarModel: RewardCalendar.
        // Awaits CanyonChallengeModel: CanyonChallengeModel.
        // Awaits SpiritCaveModel: SpiritCaveModel.
        // Awaits DeathReasonsModel: DeathReasons.
        // Awaits VisitedLocationsModel: VisitedLocations.
        // Awaits ShopV2Inbox: ShopInbox.
        // Awaits AchievementsSystem: AchievementsSystem.
        // Awaits SettlerDiaryModel: SettlerDiary.
        // Awaits InvasionModel: Invasion.
        // Awaits PlayerTransactionsModel: PlayerTransactionsModel.
        // Awaits QuestPoolCollectionModel: QuestPoolCollection.
        // Awaits VipsModel: Vips.
        // Awaits TechnologiesModel: TechnologiesModel.
        // Awaits RecipesModel: Recipes.
        // Awaits ContextOffersSystem: ContextOffersSystem.
        // Awaits WagonModel: Wagon.
        // Awaits LadderPlayerCacheModel: LadderPlayerCache.
        // Awaits TopUpOffersModel: TopUpOffers.
        // Awaits FortuneWheelsModel: FortuneWheels.
        // Awaits AutoUseSettingsModel: AutoUseSettings.
        SignificantEventSystem = new SignificantEventSystemModel(data.SignificantEventSystem);
        // Awaits ShopV2ChainOffersModel: ChainOffersModel.
        // Awaits ShopV2Model: ShopV2Model.
        // Awaits SubscriptionsHistoryModel: SubscriptionsHistory.
        // Awaits ClanBuildingPassiveBonuses: ClanBuildingPassiveBonuses.
        // Awaits ClanPlayerModel: Clan.
        // Awaits ClanPvPModel: ClanPvP.
        // Awaits BuilderRequestStashSystemModel: RequestStashSystem.
        DemandingSave = new DemandingSaveModel(data, Description.DemandingSave);
        // Awaits ReplayModel: Replay.
        // Awaits PetsSystem: Pets; the event dispatcher hears of the current pet and the workers.
        // Awaits TransportModel: Transport.
        // Awaits AdsSystemModel: AdsSystemModel.
        // Awaits RegularMigrationsModel: RegularMigrations.
        // Awaits EquipHistoryModel: EquipHistory.
        // Awaits AIChatModel: AIChat.
        // Awaits CookingModel: Cooking.
        // Awaits NavigationMapModel: NavigationMap.
        // Awaits BattlepassSystem: DayNightTime, at the level of the story pass.
        // Awaits AfkModel: Afk.
        // Awaits CodexBookModel: Codex.
        // Awaits PlayerGiftsModel: PlayerGifts.
        // Awaits VersionGiftsModel: VersionGifts.
        // Awaits NewsModel: News.
        // Awaits MasteryTokensModel: MasteryTokens.
        // Awaits MasteryAbilitiesModel: MasteryAbilities.
        if (data.FirstLaunchTs == 0)
            InitNewPlayer();
        SetBuildInfo(data.DataVersion);
        world.WorldEventBus.Subscribe(this);
    }

    public PlayerDescription Description { get; }

    public DemandingSaveModel DemandingSave { get; }

    public SignificantEventSystemModel SignificantEventSystem { get; }
}
