using Murvel.Model.Home;
using Murvel.Model.Items;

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
}
