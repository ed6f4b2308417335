using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Everything a save keeps about its player outside the generated locations.</summary>
public sealed class PlayerData
{
    [JsonName("name")] public UnicodeStringData Name = new();

    /// <summary>Account id and session secret, as the server's login answered them.</summary>
    [JsonName("uid")] public string? Uid;

    [JsonName("auth")] public string? Auth;

    /// <summary>Made by the client, before any account exists.</summary>
    [JsonName("id_user")] public string? IdUser;

    /// <summary>Every account this profile was signed in with.</summary>
    [JsonName("uid_history")] public List<string> UidHistory = [];

    [JsonName("last_save_ts")] public double LastSaveTs;

    /// <summary>Save revisions are whole seconds of <see cref="PlayingTimeTs"/>.</summary>
    [JsonName("last_save_revision")] public long LastSaveRevision;

    /// <summary>The last one sent to the server.</summary>
    [JsonName("last_try_revision")] public long LastTryRevision;

    /// <summary>The last one the server confirmed.</summary>
    [JsonName("last_stored_revision")] public long LastStoredRevision;

    /// <summary>Recent save attempts, oldest first.</summary>
    [JsonName("last_history_revisions")] public List<long> LastHistoryRevisions = [];

    /// <summary>Saves that the server confirmed.</summary>
    [JsonName("save_index")] public int SaveIndex;

    [JsonName("demanding_save")] public DemandingSaveData DemandingSave = new();
    [JsonName("data_version")] public DataVersionData DataVersion = new();

    /// <summary>Set once, when the profile is new.</summary>
    [JsonName("first_launch_data_version")] public DataVersionData? FirstLaunchDataVersion;

    [JsonName("first_launch_ts")] public double FirstLaunchTs;

    /// <summary>Total playing time in seconds.</summary>
    [JsonName("playing_time_ts")] public double PlayingTimeTs;

    [JsonName("launches_count")] public int LaunchesCount;
    [JsonName("launches_count_current_version")] public int LaunchesCountCurrentVersion;

    /// <summary>By sign-in provider.</summary>
    [JsonName("social_connect")] public Dictionary<string, SocialConnectData> SocialConnect = [];

    [JsonName("social_connect_exists")] public bool SocialConnectExists;
    [JsonName("character_instance_id")] public string? CharacterInstanceId;
    [JsonName("character")] public CharacterData Character = new();
    [JsonName("transport")] public Dictionary<string, TransportData> Transport = [];

    /// <summary>By resource id, such as "donut" and "energy".</summary>
    [JsonName("resources")] public Dictionary<string, ResourceData> Resources = [];

    [JsonName("global_map")] public GlobalMapData GlobalMap = new();
    [JsonName("location_difficulties")] public LocationDifficultiesData LocationDifficulties = new();
    [JsonName("traders")] public Dictionary<string, TraderData> Traders = [];
    [JsonName("server_traders")] public ServerTradersData ServerTraders = new();
    [JsonName("shop_inbox")] public ShopV2InboxData ShopV2Inbox = new();
    [JsonName("daily_rewards")] public DailyRewardsData DailyRewards = new();
    [JsonName("reward_calendar")] public RewardCalendarData RewardCalendar = new();
    [JsonName("canyon_challenge")] public CanyonChallengeData CanyonChallenge = new();
    [JsonName("spirit_cave")] public SpiritCaveData SpiritCave = new();
    [JsonName("death_reasons")] public DeathReasonsData DeathReasons = new();

    /// <summary>By location id and, for generation seeds, by global-map location id.</summary>
    [JsonName("visited_locations")] public Dictionary<string, VisitedLocationData> VisitedLocations = [];

    [JsonName("bounty_hunt")] public BountyHuntData BountyHunt = new();
    [JsonName("quests")] public QuestsData Quests = new();
    [JsonName("achievements")] public AchievementsData Achievements = new();
    [JsonName("rings_jeweler")] public JewelerData RingsJeweler = new();
    [JsonName("amulets_jeweler")] public JewelerData AmuletsJeweler = new();
    [JsonName("transactions")] public TransactionsData Transactions = new();
    [JsonName("tutorial")] public TutorialData Tutorial = new();
    [JsonName("quest_pools")] public QuestPoolCollectionData QuestPoolCollectionData = new();
    [JsonName("gunsmith")] public GunsmithData GunsmithData = new();
    [JsonName("name_change_count")] public int NameChangeCount;

    /// <summary>By VIP id; "global" is the one that most rules ask for.</summary>
    [JsonName("vips")] public Dictionary<string, VipData> Vips = [];

    [JsonName("recipes_data")] public Dictionary<string, RecipeData> RecipesData = [];
    [JsonName("technologies")] public TechnologiesData Technologies = new();

    /// <summary>Inventories that several loot objects share, by the id those objects name.</summary>
    [JsonName("persistent_inventories")] public Dictionary<string, PersistentInventoriesData> PersistentInventories = [];

    [JsonName("context_offers")] public ContextOffersSystemData ContextOffersSystemData = new();
    [JsonName("dovecote")] public DovecoteData DovecoteData = new();
    [JsonName("wagon")] public WagonData Wagon = new();

    /// <summary>By behaviour scenario id.</summary>
    [JsonName("behaviour_scenario_state")] public Dictionary<string, SessionStateData> BehaviourScenarioState = [];

    [JsonName("safecracker")] public SafecrackerData Safecracker = new();
    [JsonName("is_revived")] public bool IsRevived;
    [JsonName("conversations")] public ConversationsData Conversations = new();
    [JsonName("is_contribute_dialog_shown")] public bool IsContributeDialogShown;
    [JsonName("ab_variations")] public Dictionary<string, AbVariationData> AbVariations = [];
    [JsonName("battlepasses")] public BattlepassesData Battlepasses = new();
    [JsonName("post_migration_notifications")] public Dictionary<string, PostMigrationNotificationData> PostMigrationNotifications = [];
    [JsonName("top_up_offers")] public Dictionary<string, TopUpOfferData> TopUpOffers = [];

    /// <summary>By stream name.</summary>
    [JsonName("randoms")] public Dictionary<string, Xorshift128Data> Randoms = [];

    [JsonName("fortune_wheels")] public Dictionary<string, FortuneWheelData> FortuneWheelsData = [];
    [JsonName("server_wallets")] public ServerWalletsData ServerWallets = new();
    [JsonName("auto_use_settings")] public AutoUseSettingsData AutoUseSettingsData = new();
    [JsonName("significant_event_system")] public SignificantEventSystemData SignificantEventSystem = new();
    [JsonName("shop_v2")] public ShopV2Data ShopV2Data = new();
    [JsonName("subscriptions_history")] public SubscriptionsData SubscriptionsHistory = new();
    [JsonName("clan")] public ClanPlayerData ClanData = new();
    [JsonName("clan_pvp")] public ClanPvPData ClanPvPData = new();
    [JsonName("building_passive_bonuses")] public BuildingPassiveBonusesData BuildingPassiveBonuses = new();
    [JsonName("clan_builder_request_stash_system")] public BuilderRequestStashSystemData RequestStashSystem = new();
    [JsonName("statistic")] public StatisticData Statistic = new();
    [JsonName("replays")] public ReplaysData ReplaysData = new();
    [JsonName("settler_diary")] public SettlerDiaryData SettlerDiary = new();
    [JsonName("is_app_reviewed")] public bool IsAppReviewed;
    [JsonName("is_questionnaire_shown")] public bool IsQuestionnaireShown;
    [JsonName("pets")] public PetsData PetsData = new();
    [JsonName("ad_system_data")] public AdsSystemData AdsSystemData = new();

    /// <summary>The last id given to an item stack.</summary>
    [JsonName("stack_instance_id_counter")] public int StackInstanceIdCounter;

    [JsonName("world_object_system")] public WorldObjectSystemData WorldObjectSystem = new();
    [JsonName("gold_shop")] public GoldShopData GoldShop = new();
    [JsonName("regular_migrations")] public RegularMigrationsData RegularMigrations = new();
    [JsonName("ladder_player_data")] public LadderPlayerData LadderPlayerData = new();
    [JsonName("equip_history")] public EquipHistoryData EquipHistory = new();
    [JsonName("ai_chat_data")] public AIChatData AIChatData = new();
    [JsonName("cooking")] public CookingData CookingData = new();
    [JsonName("navigation_map")] public NavigationMapData NavigationMap = new();

    /// <summary>Null until the game's first day begins.</summary>
    [JsonName("day_night_time")] public DayNightTimeData? DayNightTime;

    /// <summary>Null until time away is first simulated.</summary>
    [JsonName("afk_simulation")] public AfkSimulationData? AfkSimulation;

    [JsonName("preregister")] public PreregisterData Preregister = new();
    [JsonName("nexus_tree")] public NexusTreeData NexusTree = new();
    [JsonName("placer_managers")] public PlacerManagersData PlacerManagers = new();
    [JsonName("invasion")] public InvasionData Invasion = new();
    [JsonName("codex_book")] public CodexBookData Codex = new();
    [JsonName("version_gifts")] public Dictionary<string, VersionGiftsData> VersionGifts = [];
    [JsonName("exp")] public int Exp;
    [JsonName("news")] public NewsData News = new();
    [JsonName("mastery_tokens")] public MasteryTokensData MasteryTokens = new();
    [JsonName("mastery_abilities")] public MasteryAbilitiesData MasteryAbilities = new();

    /// <summary>The ids of the last purchases, gifts and rewards that were received from the server.</summary>
    [JsonName("deliveries")] public List<string> Deliveries = [];

    /// <summary>Lives in memory only: always saved empty.</summary>
    [JsonName("platform_stores_cache")] public PlatformStoresCache PlatformStoresCache = new();
}
