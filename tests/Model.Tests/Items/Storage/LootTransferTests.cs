using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Items;

public sealed class LootTransferTests
{
    private const string Axe = "mur_tools_axe_1";
    private const string Tonic = "mur_consumable_heal_tonic_1";
    private const string Die = "mur_tools_murdice_1";
    private const string Find = "mur_chart_scrap_1";

    [Fact]
    public void AFullBackpackLeavesTheSpareToolAndTakesTheFindWhileSlotsTakeTheirOwn()
    {
        var test = new TestWorld();
        var chest = test.Home.Buildings.Get<ContainerBuildingModel>().First().Inventories;
        var equip = test.Player.Character.Equip;
        chest.ClearCells();
        equip.ClearCells();
        test.Bag.ClearCells();
        foreach (var id in new[] { Axe, Tonic, Die })
        {
            equip.Add(New(id));
            chest.Add(New(id));
        }

        chest.Add(New(Find));
        while (test.Bag.EmptyCellsCount() > 1)
            test.Bag.Add(New(Axe));

        LootTransfer.MoveAll(test.World, chest, test.Bag);

        Assert.Equal((1, 2, 2), (equip.StackAmount(Axe), equip.StackAmount(Tonic), equip.StackAmount(Die)));
        Assert.Equal((1, 0), (test.Bag.StackAmount(Find), test.Bag.EmptyCellsCount()));
        Assert.Equal([Axe], chest.GetAllStacks().Select(stack => stack.Id));

        IInventoryStack New(string id) => test.References.InventoryStacks[id].CreateStack(test.World);
    }

    [Fact]
    public void AFullBackpackTakesANewWeaponBeforePlanksAndNothingIsLeftInTheirPlace()
    {
        const string rifle = "mur_weapon_range_rifle_1_common";
        const string plank = "mur_resourse_secondary_plank_1";
        var test = new TestWorld();
        var chest = test.Home.Buildings.Get<ContainerBuildingModel>().First().Inventories;
        var equip = test.Player.Character.Equip;
        chest.ClearCells();
        equip.ClearCells();
        test.Bag.ClearCells();
        while (equip.Add(test.NewStack("mur_weapon_melee_sword_1_common")))
        {
        }

        while (test.Bag.EmptyCellsCount() > 1)
            test.Bag.Add(test.NewStack(Axe));
        chest.Add(test.NewStack(plank));
        chest.Add(test.NewStack(rifle));
        chest.SetTakeOnly(true);

        LootTransfer.MoveAll(test.World, chest, test.Bag);
        Assert.Equal((1, 1), (test.Bag.StackAmount(rifle), chest.StackAmount(plank)));

        var (left, own) = (chest.Cells.First(static cell => cell.Stack is not null), test.Bag.Cells.First());
        Assert.False(test.Bag.CheckDragItemTo(own, left) || chest.CheckDragItemTo(left, own));
    }
}
