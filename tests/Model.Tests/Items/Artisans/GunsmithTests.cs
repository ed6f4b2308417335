/*
 * Follows a repair by the gunsmith from handing in the item to collecting it, reloading the world
 * between the steps to show that each state is saved. Smith and Slots read from the current world
 * at each use, so they stay valid after a reload.
 */
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class GunsmithTests
{
    private readonly TestWorld _test = new();

    private GunsmithModel Smith => _test.World.Gunsmith;

    /// <summary>
    /// Cell 0 takes the payment and cell 1 the item to repair.
    /// </summary>
    private List<IInventoryCell> Slots => Smith.Inventories.InventoryParts[0].Cells;

    /// <summary>
    /// The repair costs 10 scrap: paying 12 leaves 2 in the cell, paying 10 empties it.
    /// </summary>
    [Theory]
    [InlineData(12, 2)]
    [InlineData(10, 0)]
    public void ARepairGoesThroughWithAReloadAtEveryStep(int payment, int change)
    {
        var sword = _test.NewWorn(Sword);
        sword.ChangeDurability(-100);
        Assert.False(Smith.CanDrop(_test.NewStack(Scrap), Slots[0]));
        Assert.False(Smith.CanDrop(_test.NewStack(Scrap), Slots[1]));
        Assert.True(Smith.CanDrop(sword, Slots[1]));
        Slots[1].Add(sword);

        _test.Reload();
        Assert.False(Smith.IsPriceComplete() || Smith.IsResultRepaired() || Smith.CanDrop(_test.NewStack(Wood), Slots[0]));
        Slots[0].Add(_test.NewStack(Scrap, payment));

        _test.Reload();
        Assert.True(Smith.IsPriceComplete());
        Smith.Repair(_test.Clock.Now);

        // Stops one second short of the cooldown, so that the last reload tests the exact moment
        // when he accepts work again.
        _test.Reload(secondsAway: Smith.Description.CooldownTs - 1);
        Assert.Equal((true, change, change == 0), (Smith.IsResultRepaired(), Smith.GetCurrentPriceAmount(), Slots[0].IsEmpty()));
        Smith.TakeResult(_test.Chest());
        Assert.False(Smith.HasResult() || Smith.CanDrop(_test.NewStack(Axe), Slots[1]));

        _test.Reload(secondsAway: 1);
        Assert.True(Smith.CanDrop(_test.NewStack(Axe), Slots[1]));
        Assert.Equal(sword.InstanceId, Assert.IsType<DurabilityInventoryStack>(_test.Chest().GetStack(Sword)).InstanceId);
    }

    [Fact]
    public void AnItemStaysWithHimIfThereIsNoRoomForIt()
    {
        Slots[1].Add(_test.NewStack(Sword));
        // The chest now accepts nothing, so the result must not be lost.
        _test.Chest().SetTakeOnly(true);

        Smith.TakeResult(_test.Chest());

        Assert.True(Smith.HasResult());
    }
}
