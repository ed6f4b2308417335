/*
 * Checks how a warehouse cell limits what goes in and out, and what becomes of saved goods that
 * the warehouse's description doesn't list. The world is given a "shed" with one cell for 300
 * herbs, and Shed builds its inventory from the saved amounts a test passes.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class WarehouseCellTests
{
    private readonly TestWorld _test = new($$"""{ "warehouses": { "shed": { "cells": [{ "stack_id": "{{Herb}}", "size": 300 }] } } }""");

    [Fact]
    public void ACellTakesWhatFitsAndGivesWhatTheOtherHasRoomFor()
    {
        var cell = Shed(new() { [Herb] = new() { Amount = 290 } }).Cells[0];
        var stack = _test.NewStack(Herb, 15);

        // Only 10 of the 15 fit, so the result is false and 5 stay in the stack. With those 5 in
        // it, the chest of five cells for 20 has room for 95, which caps the 250 asked for below.
        Assert.False(cell.StoreStack(stack));
        Assert.Equal((true, 5), (cell.IsFull, stack.GetAmount()));

        _test.Chest().Add(stack);
        Assert.Equal(95, cell.TakeAmount(250, _test.Chest()));
        Assert.Equal((205, 100), (cell.Amount, _test.Chest().StackAmount(Herb)));
    }

    [Fact]
    public void GoodsThatTheWarehouseIsNoLongerMadeForOnlyGoOut()
    {
        // Wood isn't in the description but has a saved amount, so it gets a cell that gives out
        // and takes nothing. The scrap was saved with no amount and gets none.
        var shed = Shed(new() { [Wood] = new() { Amount = 250 }, [Scrap] = new() });

        Assert.Equal([Herb, Wood], shed.Cells.Select(cell => cell.StackDescription.Id));
        Assert.False(shed.Cells[1].StoreStack(_test.NewStack(Wood)));
        Assert.Equal([100, 100, 50], shed.Cells[1].TakeStacksOut(999).Select(stack => stack.GetAmount()));
        Assert.True(shed.Cells[1].IsEmpty());
    }

    private WarehouseInventory Shed(Dictionary<string, WarehouseCellData> saved) =>
        new(_test.References.Warehouses["shed"], new WarehouseBuildingData { Cells = saved }, _test.World);
}
