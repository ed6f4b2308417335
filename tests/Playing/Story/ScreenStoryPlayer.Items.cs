/*
 * Gathers resources, empties chests and fallen enemies, and moves things between the backpack, the
 * equipment and the stores at home. Resources are worked by holding the use key in HoldUseKeyAt,
 * and loot is taken through TakeLoot once its window is open. Room in the bag is the concern
 * throughout: it is made before gathering, checked before fetching and plundering, and won back by
 * Stow. The results are read from the inventories and not from the screen.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Playing.Story;

/// <content>Gathering, looting and the backpack.</content>
public sealed partial class ScreenStoryPlayer
{
    /// <summary>
    /// Evaluated afresh at each use, so a chest that was finished in the meantime counts, and one
    /// still under construction doesn't.
    /// </summary>
    private IEnumerable<ContainerBuildingModel> Chests =>
        Home.Buildings.Get<ContainerBuildingModel>().Where(static chest => !chest.IsUnderConstruction());

    private IEnumerable<WarehouseBuildingModel> Warehouses =>
        Home.Buildings.Get<WarehouseBuildingModel>().Where(static store => !store.IsUnderConstruction());

    /// <summary>
    /// Works the resource until it is used up or the tool is gone, then picks up what fell to the
    /// ground. It is enough if the player carries more of the item or the resource has shrunk.
    /// Otherwise the place is given up.
    /// </summary>
    protected override void Harvest(ResourceObjectModel resource, string item)
    {
        var (carried, left) = (Carried(item), resource.Amount);
        HoldUseKeyAt(resource, item, () => resource.Amount == 0 || !HasTool(resource.Description.ToolTag));
        // An exhausted resource that put nothing into the bag may have dropped it instead, and the
        // drops need longer to appear.
        _play.Pass(resource.Amount == 0 && Carried(item) == carried ? 1.5 : 0.3);
        // Drops are resource objects themselves, within 5 of the source. The lists are copied
        // because picking up changes the location's objects during the loop.
        foreach (var drop in Location.ResourceObjects.ToList()
            .Where(drop => drop != resource && drop.Loot?.StackAmount(item) > 0 && drop.Position.IsInRangeXZ(resource.Position, 5)).ToList())
            HoldUseKeyAt(drop, item, drop.Loot!.IsEmpty);
        if (!Await(() => Carried(item) > carried || resource.Amount < left, 2))
            throw GiveUp(resource.Position, $"gets nothing from {resource.Description.Id}");
    }

    protected override void Open(LootObjectModel chest)
    {
        WalkUntil(() => chest.Position, () => Hero.Position.IsInRangeXZ(chest.Position, 14));
        // Stops 14 away from the chest to deal with the guards first, the nearest one at a time.
        // They are looked up again after each fight.
        while (GuardsOf(chest).MinBy(one => Vector3.Distance(one.Position, Hero.Position)) is { } guard)
        {
            // Cancels instead of giving the place up, both when health is below 0.4 beforehand and
            // when Fight returns false.
            if (Health < 0.4f || !Fight(guard, until: 0))
                throw new OperationCanceledException($"backs away from the guards of {chest.Id}");
        }

        Await(() => !chest.Sealed, 5);
        Approach(() => _play.Battle.LocationController.FindLootObject(chest), chest.Position);
        _play.Press(Key.E);
        if (!Await(() => chest.UnlockModel.State, 15))
            throw GiveUp(chest.Position, $"can't open {chest.Id}");
        _play.Pass(0.6);
        TakeLoot(chest.Inventories);
    }

    protected override void Plunder(CharacterModel prey, string keep)
    {
        Wait(1);
        // Leaves the prey alone, without an error, if fewer than two cells are free or the use key
        // would go to something else.
        if (Bag.EmptyCellsCount() > 1 && _play.Targets.UseTarget is { } near && near.GetLocationObject() == prey)
        {
            _play.Press(Key.E).Pass(1);
            TakeLoot(prey.Inventories);
        }
    }

    /// <summary>
    /// Returns whether the item is worn in the end, so it is true as well for one that was put on
    /// earlier and is no longer in the bag.
    /// </summary>
    protected override bool Wear(string item)
    {
        // What the tutorial wants may be something else.
        if ((Glance() && Hero.Equip.StackAmount(item) > 0) || Bag.StackAmount(item) == 0)
            return Hero.Equip.StackAmount(item) > 0;

        // The button would drink a tonic.
        if (References.InventoryStacks[item].Tags.Contains("quick"))
            DragToQuickSlot(item);
        else
            UseFromBag(item);
        return Hero.Equip.StackAmount(item) > 0;
    }

    protected override void Use(string item)
    {
        // What isn't in the bag is expected in the quick slot.
        if (Bag.StackAmount(item) > 0)
            UseFromBag(item);
        else
            _play.Press(QuickKey).Pass(0.5);
        Wait(0.1);
    }

    protected override void Discard(IInventoryCell cell)
    {
        // An open loot window is kept, so that room can be made in the middle of looting.
        if (_play.TopWindow is not LootDialog)
            Open<StatsDialog>(Key.Tab);
        _play.Click(_play.ViewOf(cell)).Pass(0.4).Click("delete");
        ConfirmIfAsked();
        if (cell.Stack is { } stack)
            throw Stuck($"{stack.Id} can't be thrown away");
    }

    /// <summary>
    /// Goes through the chests first and the warehouses after them. It stops when there is enough,
    /// when the bag is full, or away from home. A shortfall isn't reported, so callers have to look
    /// into the bag.
    /// </summary>
    protected override void Fetch(string item, int amount)
    {
        while (Bag.StackAmount(item) < amount && Bag.EmptyCellsCount() > 0 && IsHome
            && Chests.FirstOrDefault(chest => chest.Inventories.StackAmount(item) > 0) is { } chest)
        {
            Use<LootDialog>(chest);
            _play.DoubleClick(_play.CellWith(item, chest.Inventories)).Pass(0.5);
        }

        while (Bag.StackAmount(item) < amount && Bag.EmptyCellsCount() > 0 && IsHome
            && Warehouses.FirstOrDefault(store => store.WarehouseInventory.Cells.Any(Holds)) is { } store)
        {
            var window = Use<WarehouseDialog>(store);
            _play.Click(window.Owner.Down<WarehouseCellController>().First(view => Holds(view.Cell))).Pass(0.4).Click("takeAllButton").Pass(0.3);
        }

        CloseWindows();

        bool Holds(WarehouseCell? cell) => cell is { Amount: > 0 } && cell.StackDescription.Id == item;
    }

    protected override void Stow()
    {
        // Tidies up only when no more than a third of the cells is free: with 30 cells, 11 free
        // ones are enough to return, and 10 are not.
        if (Bag.EmptyCellsCount() > Bag.CellsCount() / 3)
            return;
        // Throws away what isn't worth keeping or isn't sound, but no quest items. The list is
        // copied, as discarding empties the cells it is drawn from.
        foreach (var junk in Bag.Cells.Where(cell => cell.Stack is { } stack && (!IsWorthKeeping(stack.GetDescription()) || !IsSound(stack))
            && !stack.GetDescription().IsQuestItem).ToList())
            Discard(junk);
        // Only warehouses with a cell for something in the bag are visited. The chests are chosen
        // after that, by what is then left.
        foreach (var store in Warehouses.Where(store => store.WarehouseInventory.Cells.Any(cell => Bag.StackAmount(cell.StackDescription.Id) > 0)).ToList())
        {
            Use<WarehouseDialog>(store);
            _play.Click("storeAllButton").Pass(0.3);
        }

        foreach (var chest in Chests.Where(chest => LootTransfer.AnyStackMove(Bag, chest.Inventories)).ToList())
        {
            Use<LootDialog>(chest);
            _play.Click("putAllButton").Pass(0.3);
        }

        CloseWindows();
    }

    private void HoldUseKeyAt(ResourceObjectModel resource, string item, Func<bool> until)
    {
        MakeRoom(item);
        Approach(() => _play.Battle.LocationController.GetResourceController(resource), resource.Position);
        var view = _play.Targets.UseTarget;
        // Stops as well when the target changes, the bag is full or 30 seconds are over, so
        // callers have to check what they got. The key is fed again at each step of the wait, and
        // released by LetGo.
        Await(() => until() || _play.Targets.UseTarget != view || Bag.EmptyCellsCount() == 0, 30, () => _play.Stage.Input.Feed(Key.E, down: true));
        LetGo();
    }

    private void DragToQuickSlot(string item)
    {
        Open<StatsDialog>(Key.Tab);
        _play.Drag(_play.CellWith(item), _play.ViewOf(Hero.EquipCells.QuickCell!)).Pass(0.4);
        CloseWindows();
    }

    private void UseFromBag(string item)
    {
        Open<StatsDialog>(Key.Tab);
        _play.UseFromBag(item);
        ConfirmIfAsked();
        CloseWindows();
    }

    private void TakeLoot(IInventories loot)
    {
        if (Glance() || _play.TopWindow is not LootDialog)
            return;
        // Loot in 5 cells with only 3 free needs room first. The comparison is by cells, even
        // where stacks might be merged.
        if (Bag.EmptyCellsCount() < loot.OccupiedCellsCount())
            MakeRoom("");
        _play.Press(Key.E).Pass(0.5);
        CloseWindows();
    }
}
