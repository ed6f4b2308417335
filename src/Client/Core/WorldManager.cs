/*
 * Builds the simulated world from a saved profile, connects it to the client through ports, and
 * offers ways to use items and prepare locations in it. Init comes first: it makes the world, the
 * player and the item behaviours on which the other methods work. InitLocationsManagerLegacy is a
 * separate step that needs the world of Init. Dispose frees that world and leaves World and Self
 * null, after which whatever goes through Running throws until the next Init.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>Owns the world and its player until the progress is replaced, and connects them to the client.</summary>
public sealed class WorldManager : ManagerBase
{
    /// <summary>Seconds after the end of a wave, by which its rewards are in the profile.</summary>
    private const float WaveSaveDelay = 2;

    /// <summary>Null between two games.</summary>
    public World? World { get; private set; }

    /// <summary>Null between two games.</summary>
    public Player? Self { get; private set; }

    /// <summary>
    /// Belongs to the world of the latest Init. Dispose doesn't clear it, so whether there is a
    /// game is told by World, not by this.
    /// </summary>
    public InventoryItemBehaviourInstances ItemBehaviours { get; private set; } = null!;

    private GameManager _manager = null!;

    /// <summary>
    /// Turns a call between two games into an exception with a clear message.
    /// </summary>
    private World Running => World ?? throw new InvalidOperationException("There is no world.");

    /// <summary>
    /// The clock, the tests, the personal config and the ports are handed over before world.Create,
    /// and the player is read only after it. Keep to this order when you add a step.
    /// </summary>
    public void Init(GameManager manager, AbTestsModel abTests, ProfileData profileData)
    {
        _manager = manager;
        var settings = manager.Settings;
        var instance = new WorldInstanceInfo(
            "Murvel", settings.BuildNumber, settings.BuildVersion, GameRuntimePlatform.CurrentPlatform,
            settings.ConfiguredSocialType);
        // World is set before Create and Self after it, so code that runs during the creation
        // finds a world here but not yet its player.
        var world = World = new World(profileData, manager.References!, instance, Stage.Random);
        world.SetTsNow(manager.TsNow);
        world.SetAbTests(abTests);
        world.SetUserPersonalConfig(manager.UserPersonalConfig!);
        InstallPorts(world.Providers, manager);
        world.Create();
        ItemBehaviours = new InventoryItemBehaviourInstances(manager, world);
        var player = Self = world.Player;

        // A move on the global map asks for a save at once, while the end or the cancelling of a
        // wave goes through SaveSoon and asks two seconds later.
        world.GlobalMapMovement.MoveStarted += player.DemandingSave.SetLogicSave;
        player.CanyonChallengeModel.OnWaveComplete += SaveSoon;
        player.CanyonChallengeModel.OnWaveCancel += SaveSoon;
        player.DemandingSave.SetStartSave();

        // Captures the player of this Init, so a late call still reaches that one, whatever Self
        // holds by then.
        void SaveSoon() => manager.DeferredCall(WaveSaveDelay, player.DemandingSave.SetLogicSave);
    }

    /// <summary>Lets a character use an item that he wears or, failing that, carries.</summary>
    /// <returns>False if he has none.</returns>
    public bool UseItem(CharacterModel character, string itemId)
    {
        // With the same item both worn and carried, the worn one is used. The container in which
        // the cell was found has to go along with it.
        if (CharacterModel.FindCellWithStackId(character.Equip, itemId) is { } worn)
            ItemBehaviours.UseNonInteractively(character, character.Equip, worn);
        else if (CharacterModel.FindCellWithStackId(character.Inventories, itemId) is { } carried)
            ItemBehaviours.UseNonInteractively(character, character.Inventories, carried);
        else
            return false;
        return true;
    }

    /// <summary>Lets the player's character use what lies in one of its quick slots.</summary>
    public void UseQuickSlot(IInventoryCell cell) => UseAtOnce(Running.Player.Character.Equip, cell);

    /// <summary>Uses what the player carries without any question.</summary>
    public void UseAtOnce(IInventories carried, IInventoryCell cell)
    {
        // An empty cell ends it here, with neither event nor sound.
        if (cell.Stack is not { } stack)
            return;
        // The description is read before the use, so the sound at the end doesn't depend on what
        // the use leaves in the cell. The event goes out before the item takes effect.
        var (hero, item) = (Running.Player.Character, stack.GetDescription());
        Running.WorldEventBus.SendItemUse(stack.Id);
        ItemBehaviours.UseNonInteractively(hero, carried, cell);
        _manager.SoundManager.PlaySound(item.SoundUse);
    }

    /// <summary>Prepares the models of the location in which the player is, and of the home.</summary>
    public void InitLocationsManagerLegacy()
    {
        // The entrance is settled last, and only for a player at home: when none is saved, or when
        // the hard tutorial is complete but the check before the pet quest still fails.
        var (map, movement, tutorial) = (Running.GlobalMap, Running.GlobalMapMovement, Running.Tutorial);
        if (movement.IsInsideLocation)
            map.SetAsCurrent(map.ReloadOrGenerateLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel));
        // Home is prepared wherever the player is, at level 0, and the result isn't made current
        // here.
        map.ReloadOrGenerateLocation(movement.HomeLocationId, 0);
        // Saves of older versions name no entrance.
        if (movement.IsOnHomeLocation
            && (movement.Entrance is null || (!tutorial.CheckTutorialPrePetQuestSubject() && tutorial.HardTutorialComplete)))
            movement.SetLoadGameEntranceId();
    }

    /// <summary>
    /// Outside the own clan's base each call makes a new console, so a caller who needs the same
    /// one again has to keep it.
    /// </summary>
    public IBuilderConsole GetBuilderConsole(LocationModel location) =>
        location.IsMyClanBase ? _manager.ClanBuilderManager.GetOrCreateConsole() : new LocalBuilderConsole(location, Running);

    /// <summary>
    /// A second call does nothing, as both references are null by then.
    /// </summary>
    public void Dispose()
    {
        // The achievements are let go before the world to which their player belongs.
        Self?.AchievementsSystem.Dispose();
        Self = null;
        World?.Free();
        World = null;
    }

    /// <summary>
    /// Has to run before world.Create. A new port of the world needs its client side added here.
    /// </summary>
    private static void InstallPorts(WorldProviders ports, GameManager manager)
    {
        ports.Physics = new BattlePhysicsProvider(manager.Stage.Physics);
        ports.Ads = new GameAdsProvider(manager);
        // Runs on the system's clock, not on the time that the world got from the manager.
        ports.Localization = new PackageLocalizationProvider(TimeProvider.System);
        ports.Analytics = new GameAnalyticsProvider(manager.AnalyticsManager);
        ports.Payments = new GamePaymentsProvider(manager.PaymentsManager);
        ports.Dialogs = new GameDialogsProvider(manager);
        ports.Debug = new GameDebugProvider(manager);
        ports.Tutorial = new GameTutorialProvider(manager);
        ports.Pathfinding = new GamePathfindingProvider(manager);
        ports.Transactions = new GameTransactionsProvider(manager);
        ports.QualitySettings = new GameQualitySettingsProvider(manager);
        ports.BuilderConsole = new ClanBuilderConsoleProvider(manager);
        ports.ShopV2PaymentFactory = new GameShopV2PaymentFactoryProvider(manager);
    }
}
