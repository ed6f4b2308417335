/*
 * Checks rules about what a player has built, collected and worn, and about restocking a trader.
 * Each test places or gives something in a TestWorld, then asks a rule for a number with Generate
 * or for a yes or no with Holds. Where time matters, the clock is moved or the world reloaded
 * after some seconds away.
 */
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Core;

public class BaseRuleTests
{
    private const string Site = "mur_collection_workshop_shed_cow_0";

    private readonly TestWorld _test = new();

    [Fact]
    public void TheHighestTierOfALineCounts()
    {
        const string Tier = """{ "type": "furniture_tier", "sub_type": "mur_building_production_furnace_1" }""";
        // Without such a building the answer is -1, not 0.
        Assert.Equal(-1, _test.Generate(Tier));
        var upgraded = _test.Place("mur_building_production_furnace_1_2");
        // Placed last, so that an answer taken from the latest building would be wrong.
        _test.Place("mur_building_production_furnace_1");
        Assert.Equal(upgraded.Description.Tier, _test.Generate(Tier));
        Assert.Equal(0, _test.Generate("""{ "type": "clanbase_tier_amount" }"""));
    }

    /// <summary>
    /// One piece lowers the need wherever it is.
    /// </summary>
    [Theory]
    [InlineData("put in")]
    [InlineData("owned")]
    [InlineData("in the inbox")]
    public void ACollectionsNeedShrinksByWhatIs(string where)
    {
        var collection = _test.Place(Site).Collection!;
        var (item, required) = collection.Description.Collections.First();
        var missing = $$"""
            { "type": "tar_offer_required_resin_amount", "inventory_stack_id": "{{item}}", "collection_id": "{{Site}}",
              "location_of_collection": "{{_test.Home.Id}}" }
            """;
        // Asks whether the collection itself is filled. The expected false after one piece put in
        // relies on the item requiring at least two.
        var isFilled = $$"""{ "type": "collection_stacks", "collection": "{{Site}}", "stack_ids": ["{{item}}"] }""";
        if (where == "put in")
            collection.Set(item, 1);
        else if (where == "owned")
            _test.Give(item, 1);
        else
            _test.Player.ShopInbox.Add(item, 1, null, ShopV2InboxItemType.Default);
        Assert.Equal((required - 1, false), (_test.Generate(missing), _test.Holds(isFilled)));
        // Set replaces the count and does not add to it. In the "owned" and "in the inbox" cases
        // there is now one piece too many, and the need stays at 0 instead of going negative.
        collection.Set(item, required);
        Assert.Equal((0, true), (_test.Generate(missing), _test.Holds(isFilled)));
    }

    [Fact]
    public void ABackpackCountsWhereverItIsKept()
    {
        static string Owns(int cells) => $$"""{ "type": "player_has_backpack_with_cells_count", "cells_count": {{cells}} }""";
        Assert.False(_test.Holds(Owns(1)));
        var chest = _test.Place<ContainerBuildingModel>("mur_building_storage_chest_1");
        // The chest is the target of the reward, so the backpack is never on the character. It has
        // 30 cells: asking for 30 holds, for 31 does not.
        _test.Award("""{ "type": "inventory_stack", "inventory_stack_id": "mur_backpack_1_common" }""", chest);
        Assert.Equal((true, false), (_test.Holds(Owns(30)), _test.Holds(Owns(31))));
    }

    [Fact]
    public void ABackpackMustHaveBeenWornLongEnough()
    {
        const string Worn = """{ "type": "backpack_equip_time_passed", "min_cells_count": 10, "ts": 60 }""";
        Assert.False(_test.Holds(Worn));
        _test.Wear("mur_backpack_1_common");
        // Putting it on is not enough: the time worn must reach 60 seconds, and exactly 60 will
        // do.
        Assert.False(_test.Holds(Worn));
        _test.Reload(secondsAway: 60);
        Assert.True(_test.Holds(Worn));
    }

    [Fact]
    public void AResetTraderRestocksBeforeItsTime()
    {
        // Stocks the trader first, so that the profile has an entry to read on the next line.
        _test.World.Traders.GetOrCreateTrader(TradersModel.EventTraderName)!.UpdateLots();
        var saved = _test.Profile.Player.Traders[TradersModel.EventTraderName];
        _test.Clock.Now += 10;
        _test.Award($$"""{ "type": "reset_trader", "trader_id": "{{TradersModel.EventTraderName}}" }""");
        // The entry fetched before the reset must itself show the new time, only ten seconds after
        // the first stocking.
        Assert.Equal(_test.Clock.Now, saved.LastUpdateTs);
    }
}
