using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Whoever stands at a workbench works there, with its window open too, takes what is finished, and goes on with what is queued next; then
/// comes the next workbench at which something was ordered, and the next site that the player has placed. Steering ends all of it.
/// </summary>
public sealed class PlayerBenchBehaviour : PlayerBehaviour
{
    /// <summary>Seconds between standing still and setting to work.</summary>
    private const float Pause = 0.4f;

    /// <summary>Metres. Nobody is sent across the whole island.</summary>
    private const float LongestWay = 40;

    /// <summary>To what was just placed they go from further off, or it would stay a bare frame that nobody explains.</summary>
    private const float LongestWayToSite = 100;

    private readonly List<BuildingModel> _errands = [];

    /// <summary>Where the player works, or else the one that is open or targeted.</summary>
    private WorkbenchBuildingModel? _bench;
    private float _stood;

    /// <summary>The player has worked here, and waits for the result.</summary>
    private bool _hasWorked;

    /// <summary>How long the queue was at the last try to take something. It isn't repeated while the backpack is full.</summary>
    private int _lengthTried;

    /// <summary>What the player has just made, and its rack has taken.</summary>
    private InventoryStackDescription? _stored;

    public PlayerBenchBehaviour(BattleController battle) : base(battle)
    {
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnCraftCompleted), OnMade);

        // Whoever holds the key orders more first.
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), () => { _stood = 0; });
    }

    /// <summary>On the way to a bench or site, or at work there.</summary>
    public bool IsAtWork => Owner.Command.IsCurrentOwner(this);

    private PlayerUseBehaviors Uses => Battle.PlayerController.UseBehaviors;

    private WorkbenchBuildingModel? TargetedBench => (Uses.CurrentTarget as IBuildingUseTarget)?.Building as WorkbenchBuildingModel;

    private bool IsIdle =>
        PlayerModel is
        {
            IsDead: false, Actions.IsEmpty: true,
            States: { Auto.Activated: false, Dragbox.Activated: false, Cinematic.Activated: false },
        }
        && !Owner.Command.IsActive && !Uses.IsResting && !Player.IsCombatState() && !Player.Invasion.CheckProcessing()
        && Battle.BattleUiController is { State: BattleUiState.Default or BattleUiState.Builder, Container.ConversationController.IsActive: false }
        && (!Manager.DialogsManager.HasDialogs || Uses.UseWorkbenchBehavior.Opened is not null);

    /// <summary>Something has been queued there, perhaps from afar, or it has just been placed.</summary>
    public void OnOrdered(BuildingModel building)
    {
        if (!_errands.Contains(building))
            _errands.Add(building);
    }

    public bool HasOrdered(WorkbenchBuildingModel bench) => _errands.Contains(bench);

    /// <summary>Whether the player goes there by themselves to work on what was ordered.</summary>
    public bool IsInReach(WorkbenchBuildingModel bench) => FindView(bench) is not null;

    /// <summary>Whether the player, who stands at its open window, takes the results out without being asked.</summary>
    public bool Empties(WorkbenchBuildingModel bench) =>
        Uses.UseWorkbenchBehavior.Opened == bench && IsForHands(bench) && HoldsUpPlayer(bench);

    /// <summary>Whether a building site waits for hands that the player could lend it.</summary>
    public bool CanBuild(BuildingModel site) =>
        site.IsUnderConstruction() && !site.HasWorkWithWorkers && site.Description.Construction is { ManualConstruction: true }
        && Battle.FindBuildingView(site) is IBuildingUseTarget view && view.GetOrigin().Position.IsInRangeXZ(PlayerModel.Position, LongestWayToSite);

    public void GoAndBuild(BuildingModel site)
    {
        if (CanBuild(site) && Battle.FindBuildingView(site) is IBuildingUseTarget view)
            Owner.Command.ManualConstruction(view, site, isPlayer: true, ownerLock: this);
    }

    public override void Update(double dt)
    {
        if (_stored is not null)
            BringAlong(_stored);
        _stored = null;
        if (PlayerModel.Movement.Direction is not null)
        {
            _errands.Clear();
            (_bench, _hasWorked) = (null, false);
            if (Owner.Command.IsCurrentOwner(this))
                Owner.Command.Stop();
        }

        if (PlayerModel.Actions.Peek() is ManualCraftAction work)
            (_bench, _hasWorked, _lengthTried) = (work.Building, true, 0);
        else if ((Uses.UseWorkbenchBehavior.Opened ?? (_hasWorked ? _bench : TargetedBench)) is var bench && bench != _bench)
            (_bench, _hasWorked, _stood, _lengthTried) = (bench, false, 0, 0);

        _stood = IsIdle ? _stood + (float)dt : 0;
        if (_stood < Pause || (_bench is not null && TryGoOn(_bench)) || Manager.DialogsManager.HasDialogs)
            return;

        while (_errands.Count > 0 && !Owner.Command.IsActive)
        {
            if (_errands[0] is WorkbenchBuildingModel bench)
                TryWork(bench);
            else
                GoAndBuild(_errands[0]);
            _errands.RemoveAt(0);
        }
    }

    /// <summary>What doesn't wait in the workbench has gone into a store, and the player would look for it in the backpack.</summary>
    private void OnMade(string recipeId, int amount)
    {
        if (PlayerModel.Actions.Peek() is ManualCraftAction { Building.Workbench: RegularWorkbench bench } && !bench.GotOutput()
            && bench.Description.RecipeIds.Contains(recipeId))
            _stored = World.References.InventoryStacks[World.References.Recipes[recipeId].ResultId];
    }

    /// <summary>Nobody makes their first bow for the rack. Spares stay there.</summary>
    private void BringAlong(InventoryStackDescription made)
    {
        var (storage, bag) = (Battle.Location.Builder.StorageInventories, PlayerModel.Inventories);
        var carried = bag.StackAmount(made.Id);
        if (made.IsEquipment() && storage.StackAmount(made.Id) == 1 && PlayerModel.Equip.StackAmount(made.Id) == 0)
            storage.MoveStackAmount(made.Id, 1, bag);
        if (bag.StackAmount(made.Id) != carried || Battle.Location.Buildings.Values.FirstOrDefault(Holds) is not { } store)
            return;

        Battle.BattleUiController.ShowHudNotify(
            "craft_stored".ToLocalized(NameOf(made), store.Description.GetName()), BattleUiNotifyHudType.Success, made.Sprite, limited: true);

        bool Holds(BuildingModel building) => building switch
        {
            ContainerBuildingModel { Description.ContainerType: ContainerType.Storage } rack => rack.Inventories.StackAmount(made.Id) > 0,
            WarehouseBuildingModel warehouse => warehouse.WarehouseInventory.FindCell(made) is { Amount: > 0 },
            _ => false,
        };
    }

    private static bool IsForHands(WorkbenchBuildingModel bench) =>
        bench is { IsBroken: false, Workbench.Description: { ManualCraft: true, DisablePlayerWork: false } };

    /// <summary>By what the player has just made there, or what has to go before the next order.</summary>
    private bool HoldsUpPlayer(WorkbenchBuildingModel bench) =>
        bench.Workbench is RegularWorkbench { CraftQueue.Count: > 1 } || (_hasWorked && bench == _bench);

    private bool TryWork(WorkbenchBuildingModel bench)
    {
        if (!IsForHands(bench) || bench.HasWorkWithWorkers || !bench.Workbench.ShouldAssignWorkers() || FindView(bench) is not { } view)
            return false;

        Owner.Command.ManualCraft(view, bench, isPlayer: true, ownerLock: this);
        return true;
    }

    private bool TryGoOn(WorkbenchBuildingModel bench)
    {
        if (TryWork(bench))
            return true;
        if (!IsForHands(bench) || bench.Workbench is not RegularWorkbench workbench || workbench.ShouldAssignWorkers() || !workbench.GotOutput())
            return false;
        var length = workbench.CraftQueue.Count;
        if (length == _lengthTried || !HoldsUpPlayer(bench) || FindView(bench) is not { } view)
            return false;

        _lengthTried = length;
        Owner.Command.QuickCraftGather(view, bench, isPlayer: true, ownerLock: this);
        return true;
    }

    private IBuildingUseTarget? FindView(WorkbenchBuildingModel bench) =>
        Battle.FindBuildingView(bench) is IBuildingUseTarget view && view.CheckUse()
        && view.GetOrigin().Position.IsInRangeXZ(PlayerModel.Position, LongestWay)
            ? view
            : null;
}
