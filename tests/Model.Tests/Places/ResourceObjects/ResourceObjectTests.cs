/*
 * Checks how resource objects give up what they hold: by damage, through a loot inventory, by
 * expiry and by the tool that they demand. Two small fixture objects, "log" and "basket", have
 * numbers that can be followed by hand, while the remaining tests use the game's own tables.
 * Create places an object in the current location. Tests that call Reload keep only its InstanceId
 * and look the object up again afterwards.
 */
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

public sealed class ResourceObjectTests
{
    private const string Wood = "mur_resourse_primary_wood_1";

    /// <summary>
    /// The log's 3 units don't divide evenly over 10 health, which is what makes its rounding
    /// visible. The basket yields through its inventory instead.
    /// </summary>
    private readonly TestWorld _test = new("""
        { "resource_objects": {
          "log": { "health": 10, "stacks": { "mur_resourse_primary_wood_1": 3 }, "interact_behaviour": { "collect_by_damage": true } },
          "basket": {
            "health": 1, "stacks": { "mur_resourse_primary_wood_1": 4 }, "loot_inventory_id": "mur_inventory_loot_5",
            "interact_behaviour": { "take_loot_inventory": true }
          } } }
        """);

    /// <summary>
    /// With 10 health, a loss of 0.75 leaves 2.5 and gives 2, while 0.25 leaves 7.5 and gives 8:
    /// halves go to the even number. A loss of 0.999 leaves 0.01, which is held at 1 until the loss
    /// is complete.
    /// </summary>
    [Theory]
    [InlineData(0.999, 1)]
    [InlineData(1, 0)]
    [InlineData(0.75, 2)]
    [InlineData(0.25, 8)]
    public void TheAmountRoundsToEvenButLastsUntilAllIsGone(double lost, int amount) =>
        Assert.Equal(amount, _test.References.ResourceObjects["log"].GetDurability(lost));

    [Fact]
    public void HitsHandOutTheExactYieldAcrossASave()
    {
        string id = Create("log").InstanceId;
        var freed = new List<int>();
        for (int hit = 0; hit < 5; hit++)
        {
            // Reloading before each hit forces the health and the units already handed out to come
            // from the save.
            _test.Reload();
            Assert.True(_test.Location.ResourceObjects.TryGetResourceObjectByInstanceId(id, out var log));
            log.ApplyGathering(2);
            freed.Add(log.GetAndAcquireAvailableAmount(0));
        }

        // Each hit takes 2 of 10 health, so 0.6, 1.2, 1.8, 2.4 and 3.0 units are due in total.
        // Rounded, that is 1, 1, 2, 2, 3, and each hit frees the difference from the one before.
        Assert.Equal([1, 0, 1, 0, 1], freed);
        _test.Reload();
        Assert.False(_test.Location.ResourceObjects.TryGetResourceObjectByInstanceId(id, out _));
    }

    [Fact]
    public void AnyHealthAndDamageGiveExactlyWhatTheObjectHolds()
    {
        foreach (var (health, count, damage) in
                 from h in Enumerable.Range(1, 12) from c in Enumerable.Range(0, 15) from d in Enumerable.Range(1, 4) select (h, c, d))
        {
            var gathering = new ResourceObjectDamageGathering([(_test.Item(Wood), count)], experience: 5, experiencePerResource: 2);
            var (units, experience) = (0, 0);
            for (int left = health; left > 0;)
            {
                // The argument is the health left after the hit, held at zero when the damage
                // overshoots. The assignment inside it also moves the loop on.
                gathering.ApplyGathering(left = Math.Max(0, left - damage), health);
                units += gathering.Consume(0);
                experience += gathering.ConsumeExperience();
            }

            // The 5 is paid once per object however many hits it takes, and also when it holds
            // nothing.
            Assert.Equal((count, 5 + 2 * count), (units, experience));
        }
    }

    [Fact]
    public void AContainerGoesWhenEmptiedAndComesEmptyFromThePool()
    {
        var basket = Create("basket");
        basket.Loot!.RemoveStackAmount(Wood, 4);
        Assert.False(_test.Location.CheckObjectPlacedToLocation(basket));

        // One that was left half full hands out nothing of its former life.
        var left = Create("basket");
        left.Loot!.RemoveStackAmount(Wood, 1);
        foreach (var reused in (ResourceObjectModel[])[basket, left])
        {
            // The settings carry no loot, so the reused object must have an empty inventory,
            // whether it was emptied before or not, and its amount back at the described health of
            // 1.
            reused.ReapplyOverridesFromSettings(new ResourceObjectSettings { Description = reused.Description });
            Assert.Equal((1, 0), (reused.Amount, reused.Loot!.StackAmount(Wood)));
        }
    }

    /// <summary>
    /// The limit is inclusive: at exactly 1800 seconds the bag is kept, one second later it goes
    /// and the lookup yields null.
    /// </summary>
    [Theory]
    [InlineData(1800, true)]
    [InlineData(1801, false)]
    public void ABagKeepsItsLootUntilItExpires(double secondsAway, bool stays)
    {
        string id = Create("mur_resourse_object_loot_bag", _test.NewStack(Wood, 7)).InstanceId;
        _test.Reload(secondsAway);
        _test.Location.ResourceObjects.ClearExpired();
        _test.Location.ResourceObjects.TryGetResourceObjectByInstanceId(id, out var bag);
        Assert.Equal(stays ? 7 : null, bag?.Loot?.StackAmount(Wood));
    }

    [Fact]
    public void AWholeToolWinsOverABrokenOneAndAPoorerOneWontDo()
    {
        var tree = Create("mur_resourse_object_tree_3");
        var character = _test.Character;
        character.Inventories.Add(_test.NewWorn("mur_tools_axe_1"));
        Assert.False(tree.CheckTool(character));
        Assert.Equal("mur_tools_axe_2", tree.FindToolDescription()?.Id);

        var broken = _test.NewWorn("mur_tools_axe_2");
        broken.Durability = 0;
        character.Inventories.Add(broken);
        // With no better choice the broken axe is still found, marked as broken. It was added
        // before the whole one, so a search that stops at the first match would fail the last
        // assertion.
        Assert.True(tree.FindTagTool(character, out _, out var found) && found.IsBroken);

        character.Inventories.Add(_test.NewWorn("mur_tools_axe_3"));
        Assert.True(tree.FindTagTool(character, out _, out found) && found.Id == "mur_tools_axe_3");
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(20, 2)]
    [InlineData(80, 4)]
    public void AContainerOfHerbsGivesThePlayersTier(int level, int tier) => Assert.Equal(
        $"mur_resourse_object_medicative_herb_bush_{tier}",
        _test.References.ResourceContainers["mur_resourse_container_herb"].EvaluateSingleVariant(new(level))?.ResourceObjectId);

    /// <summary>
    /// Without loot arguments the stacks come from the description, as with the basket's 4 wood.
    /// </summary>
    private ResourceObjectModel Create(string id, params IInventoryStack[] loot) => _test.Location.CreateResourceObject(new()
    {
        World = _test.World, ResourceObjectDescription = _test.References.ResourceObjects[id], LootInventory = loot,
    })!;
}
