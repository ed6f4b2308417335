/*
 * Checks the transfer of loot from a chest to the bag, and the drags that a take-only chest
 * refuses. Both tests use a container that the new world's home already has, and clear it and the
 * bag first, so that the results depend on what they add themselves.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Items;

public sealed class LootTransferTests
{
    private const string Axe = "mur_tools_axe_1";
    private const string Tonic = "mur_consumable_heal_tonic_1";
    private const string Find = "mur_chart_scrap_1";

    [Fact]
    public void TheLootIsTakenInItsOrderIntoTheBackpackAlone()
    {
        var test = new TestWorld();
        var chest = test.Home.Buildings.Get<ContainerBuildingModel>().First().Inventories;
        var equip = test.Player.Character.Equip;
        chest.ClearCells();
        equip.ClearCells();
        test.Bag.ClearCells();
        foreach (var id in new[] { Axe, Tonic, Find })
            chest.Add(test.NewStack(id));
        // Leaves two empty cells for three loot stacks. Axe and tonic get in, in the chest's
        // order, and the last stack stays behind.
        while (test.Bag.EmptyCellsCount() > 2)
            test.Bag.Add(test.NewStack(Axe));

        Assert.True(LootTransfer.AnyStackMove(chest, test.Bag));
        LootTransfer.MoveAll(test.World, chest, test.Bag);

        Assert.Equal([Find], chest.GetAllStacks().Select(static stack => stack.Id));
        Assert.Equal((1, 0, 0), (test.Bag.StackAmount(Tonic), test.Bag.EmptyCellsCount(), equip.OccupiedCellsCount()));
        Assert.False(LootTransfer.AnyStackMove(chest, test.Bag));
    }

    [Fact]
    public void NothingIsLeftInThePlaceOfLoot()
    {
        var test = new TestWorld();
        var chest = test.Home.Buildings.Get<ContainerBuildingModel>().First().Inventories;
        chest.ClearCells();
        test.Bag.ClearCells();
        while (test.Bag.EmptyCellsCount() > 0)
            test.Bag.Add(test.NewStack(Axe));
        chest.Add(test.NewStack(Find));
        chest.SetTakeOnly(true);

        // Both cells are occupied, so a drag in either direction would be a swap and leave an axe
        // in the chest. Both must be refused.
        var (left, own) = (chest.Cells.First(static cell => cell.Stack is not null), test.Bag.Cells.First());
        Assert.False(test.Bag.CheckDragItemTo(own, left) || chest.CheckDragItemTo(left, own));
    }
}
