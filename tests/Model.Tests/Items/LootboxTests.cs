/*
 * Opens lootboxes from the shop inbox, the bag and a chest, and checks what drops, in which order,
 * and when opening stops. A `Lootbox` joins a list of possible drops with the entry or cell that
 * pays for it, and `Award` opens up to the given number. The two are independent, so a cell of
 * ordinary crates can pay for drops that a test has made up.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class LootboxTests
{
    private const string Crate = "mur_lootbox_resourse_craft_1";

    private const string Design = $$"""
        {
          "lootboxes": {
            "{{Crate}}": [
              { "random_id": "lootboxes", "group": 5, "stack_id": "{{Wood}}", "amount": 50, "weight": 1 },
              { "group": -1, "inventory_stack_preset_id": "preset_mur_tools_axe_2", "weight": 1 }
            ]
          }
        }
        """;

    /// <summary>
    /// The same eight boxes are opened at once in one world and singly in another that reloads in
    /// between. Equal drops show that the state of the random draw survives saving.
    /// </summary>
    [Theory]
    [InlineData(Crate)]
    [InlineData("mur_lootbox_universal_murvel_dna_2_common")]
    public void ReloadingBetweenOpeningsChangesNothing(string boxId)
    {
        var (straight, reloaded) = (TestWorld.EmptyHanded(), TestWorld.EmptyHanded());
        straight.Player.ShopInbox.Add(boxId, 8, null, ShopV2InboxItemType.Gift);
        reloaded.Player.ShopInbox.Add(boxId, 8, null, ShopV2InboxItemType.Gift);

        var expected = FromInbox(straight).Award(8);
        var dropped = new List<LootboxItemDescription>();
        // Ends because every award uses up one box and the entry leaves the inbox with the last.
        while (reloaded.Player.ShopInbox.Items.Count > 0)
        {
            dropped.AddRange(FromInbox(reloaded).Award(1));
            reloaded.Reload();
        }

        Assert.Equal(expected, dropped);
        // Were all drops alike, the comparison above would hold whatever the random state.
        Assert.True(dropped.Distinct().Count() > 1);
    }

    [Fact]
    public void BoxesMoveOnToLaterGroupsAsTheBagFillsAndStopWhenNothingFits()
    {
        var test = TestWorld.EmptyHanded(Design);
        test.Wear(Axe);
        test.Give(Crate, 9);
        test.Give(Wood, 30);
        // Crates, wood and swords leave two cells free, which is why two boxes can be taken at
        // first.
        test.Give(Sword, test.Bag.CellsCount() - 4);
        var box = new Lootbox(test.References.Lootboxes[Crate], test.Bag.Cells.First(), test.World);
        Assert.Equal(2, box.CanTakeCount());

        var dropped = box.Award(20);

        // Group -1 comes before group 5, whatever the order in the list. Two axes fill the free
        // cells, then 50 wood go onto the 30 already there. A further 50 would exceed the stack
        // limit of 100, so opening stops with 6 of 9 boxes left.
        Assert.Equal([1, 1, 50], dropped.Select(item => item.GetAmount()));
        Assert.Equal((6, 80), (box.GetCount(), test.Bag.StackAmount(Wood)));
        Assert.Equal(1, test.Bag.GetStack("mur_tools_axe_2")?.GetFluct("max_durability"));
        // With no drop that fits, there is nothing to preview.
        Assert.Empty(box.GetPreviewItems());
    }

    [Fact]
    public void ABlueprintDropsUntilItIsLearnedAndPetsAndDnaNeedNoRoom()
    {
        var test = TestWorld.EmptyHanded($$"""
            {
              "recipes": { "{{Axe}}": { "required_blueprint_parts": 2 } },
              "lootboxes": {
                "plans": [
                  { "random_id": "lootboxes", "recipe_id": "{{Axe}}" },
                  { "group": 1, "codex_pet_id": "murvel_cat_1", "amount": 3 }
                ],
                "pet": [{ "random_id": "lootboxes", "pet_preset_id": "preset_murvel_owl_1" }]
              }
            }
            """);
        test.SetStoryLevel(5);
        // Swords take up the bag, so these drops have to work without a free cell.
        test.Give(Sword, 10);
        test.Chest().Add(test.NewStack(Crate, 5));
        // These five crates pay for the four plans and the one pet.
        var boxes = test.Chest().Cells.First();

        var dropped = new Lootbox(test.References.Lootboxes["plans"], boxes, test.World).Award(4);
        new Lootbox(test.References.Lootboxes["pet"], boxes, test.World).Award(1);

        // Two parts complete the blueprint, after which its group has nothing more to give and the
        // DNA of group 1 follows.
        Assert.Equal([Axe, Axe, null, null], dropped.Select(item => item.Recipe?.Id));
        // Two drops of 3 points each.
        Assert.Equal(6, test.Player.Codex.Pets.GetDnaPoints(dropped[^1].CodexPet));
        Assert.Single(test.Player.Pets.Pets.AllPets);
    }

    /// <summary>One that a single sheet completes comes first, and then goods among the others.</summary>
    [Fact]
    public void TheFirstCratesOfASeasonTeachAPlanAndHoldGoods()
    {
        var test = TestWorld.EmptyHanded();
        test.SetStoryLevel(40);
        var learned = new List<string>();
        test.Player.Recipes.OnLearned += learned.Add;
        var mask = test.References.Recipes["mur_weapon_murvel_face_1_common"];
        // Confirms that the plan is still unknown, so that the later check means something.
        Assert.False(test.Player.Recipes.CanCraft(mask));

        List<LootboxItemDescription> dropped = [];
        // Sixty crates in three batches, each opened completely before the next is added.
        for (var i = 0; i < 3; i++)
        {
            test.Chest().Add(test.NewStack("mur_lootbox_resourse_craft_2", 20));
            var crates = test.Chest().Cells.First(static cell => cell.Stack is { Id: "mur_lootbox_resourse_craft_2" });
            dropped.AddRange(new Lootbox(test.References.Lootboxes["mur_lootbox_resourse_craft_2"], crates, test.World).Award(20));
        }

        Assert.Equal(mask.Id, dropped[0].Recipe?.Id);
        Assert.Equal(mask.Id, learned[0]);
        Assert.True(test.Player.Recipes.CanCraft(mask));
        Assert.Contains(dropped.Take(4), static item => item.Recipe is null);
        // Beyond the mask, exactly these two plans are learned; sorting leaves their order open.
        Assert.Equal(["mur_armor_murvel_satellite_2_common", "mur_weapon_murvel_face_2_common"], learned.Skip(1).Order());
    }

    [Fact]
    public void TheLastBoxEmptiesItsCell()
    {
        var test = TestWorld.EmptyHanded();
        test.Chest().Add(test.NewStack(Crate, 2));

        // Asking for 10 opens just the 2 that exist, so the argument is an upper limit.
        Assert.Equal(2, new Lootbox(test.References.Lootboxes[Crate], test.Chest().Cells.First(), test.World).Award(10).Count);
        Assert.True(test.Chest().IsEmpty());
    }

    /// <summary>
    /// Takes the first entry of the inbox, which must not be empty. It has to be called again after
    /// a reload, to get the entry of the loaded player.
    /// </summary>
    private static Lootbox FromInbox(TestWorld test)
    {
        var entry = test.Player.ShopInbox.Items[0];
        Assert.True(entry.IsLootbox(out var box));
        return new Lootbox(box, entry, test.World);
    }
}
