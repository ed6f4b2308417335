using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>
/// One player's game: the saved profile, the models that change it in place, and all that they need to do so. Every model reaches
/// the others through it. Each area declares its models in a file of its own.
/// </summary>
/// <param name="random">The source of all draws that aren't saved.</param>
public sealed partial class World(ProfileData profile, References references, WorldInstanceInfo instanceInfo, Random random)
{
    public References References { get; } = references;

    public WorldInstanceInfo InstanceInfo { get; } = instanceInfo;

    public Random Random { get; } = random;

    public WorldProviders Providers { get; } = new();

    public WorldEventBus WorldEventBus { get; } = new();

    public ITsNow TsNow { get; private set; } = null!;

    public AbTestsModel AbTests { get; private set; } = null!;

    public UserPersonalConfigData UserPersonalConfig { get; private set; } = null!;

    /// <summary>Not there yet for the constructors of the world's and the player's own models.</summary>
    public Player Player { get; private set; } = null!;

    public WorldObjectSystem WorldObjectSystem { get; private set; } = null!;

    public RandomsModel Randoms { get; private set; } = null!;

    public void SetTsNow(ITsNow tsNow) => TsNow = tsNow;

    public void SetAbTests(AbTestsModel abTests) => AbTests = abTests;

    public void SetUserPersonalConfig(UserPersonalConfigData config) => UserPersonalConfig = config;

    public void SetPlayer(Player player) => Player = player;

    /// <summary>Builds the models, the player and the map. The clock, the A/B tests, the configuration and the ports come first.</summary>
    public void Create()
    {
        CreateWorldModels();
        SetPlayer(new Player(profile.Player, this));
        GlobalMap = new GlobalMapModel(profile.GlobalMapLocations, this);
        GlobalMap.Load();
    }

    /// <summary>The first id is 1: a stack with 0 has none yet.</summary>
    public int CreateNewStackInstanceId() => ++profile.Player.StackInstanceIdCounter;

    /// <summary>Cuts the world off from the client, so that nothing left over from it reaches the next game.</summary>
    public void Free() => Providers.Free();

    /// <summary>A model may use those before it.</summary>
    private void CreateWorldModels()
    {
        var data = profile.Player;
        WorldObjectSystem = new WorldObjectSystem(data.WorldObjectSystem);
        SimulationExecution = new SimulationExecutionModel(this);
        Randoms = new RandomsModel(data.Randoms, this);
        PersistentInventories = new PersistentInventoriesModel(data.PersistentInventories, this);
        BehaviourScenarioStates = new BehaviourScenarioStatesModel(data.BehaviourScenarioState);
        CreateJewelers(data);
        Traders = new TradersModel(data.Traders, this);
        Tutorial = new TutorialModel(data.Tutorial, this);
        Gunsmith = new GunsmithModel(data.GunsmithData, PersistentInventories, this);
        BankOfficer = new BankOfficerModel(PersistentInventories, this);
        Safecracker = new SafecrackerModel(data.Safecracker, this);
        Conversations = new ConversationsModel(data.Conversations, this);
        Preregister = new PreregisterModel(data.Preregister, this);
        Statistic = new StatisticModel(data.Statistic, this);
        QuestSystem = new QuestSystem(References.QuestSystemDescription, data.Quests, this);
        GlobalMapMovement = new GlobalMapMovement(data.GlobalMap, this);
        LocationDifficulties = new LocationDifficultiesModel(data.LocationDifficulties, this);
        NexusTree = new NexusTreeModel(data.NexusTree, this);
        PlacerManagers = new PlacerManagersModel(data.PlacerManagers, this);
        BattlepassSystem = new BattlepassSystem(data.Battlepasses, this);
        DeathScreen = new DeathScreenModel(this);
    }
}
