/*
 * Checks loot objects: what fills them, what holds back their opening, and what a save keeps of
 * them. Most tests enter a location with two boxes of one kind, vary the settings of that kind,
 * and act on the first box while the second shows what an untouched one looks like. A box opens
 * through its UnlockModel, either directly or at the end of an UnlockLootObjectAction ticked with
 * the character.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Places;
using static Murvel.Model.Tests.Places.ProvingGround;

namespace Murvel.Model.Tests.Places;

public class LootObjectTests
{
    private static readonly string TwoBoxes = Item(Loot(), 0, 0) + Item(Loot(), 4, 0);

    [Fact]
    public void UnlockingFillsEvenATakeOnlyChestAndIsSaved()
    {
        // Take-only must not stop the reward: the box holds 5 stones from the start and gets 5
        // more when it opens.
        var test = Enter(Design(
            TwoBoxes, box: """ "take_only": true, "unlock_reward_id": "more", """,
            tables: """ "rewards": { "more": { "type": "stack_collection", "stack_collection_id": "stones" } }, """));
        List<string> announced = [];
        // Subscribed before the unlock, and the list must hold one entry: neither the second box
        // nor the load may announce anything.
        test.World.WorldEventBus.OnLootObjectUnlock += description => announced.Add(description.Id);
        test.Location.LootObjects.GetValue(0).UnlockModel.Unlock(test.Location);
        test.Reload();

        Assert.Equal([Box], announced);
        Assert.Equal(
            [(true, 10), (false, 5)], test.Location.LootObjects.GetValues().Select(loot => (loot.UnlockModel.State, Stones(loot))));
    }

    [Fact]
    public void PickingALockTakesItsWholeTimeAndStartsOverWhenInterrupted()
    {
        var test = Enter(Design(TwoBoxes, box: """ "unlock_duration": 2, """));
        var chest = test.Location.LootObjects.GetValue(0);

        var first = PickFor(1.5);
        Assert.Equal([test.Character], chest.UnlockActionCharacters);
        // Cancelling must also take the character off the chest's list, or it would still count as
        // being picked.
        first.Cancel();
        Assert.Empty(chest.UnlockActionCharacters);
        PickFor(1.5);
        Assert.False(chest.UnlockModel.State);
        // Completes 1.5 + 0.5 = 2 seconds of the second try. Had the first try's 1.5 been kept,
        // the chest would already be open at the check above.
        test.TickCharacters(0.5);

        Assert.Equal((true, true), (chest.UnlockModel.State, test.Character.Actions.IsEmpty));

        // Initialises the action before queueing it, then returns it so that the caller can cancel
        // it midway.
        CharacterAction PickFor(double seconds)
        {
            var action = new UnlockLootObjectAction(test.Character, chest, test.Location, chest.UnlockModel, test.World);
            action.Init();
            test.Character.Actions.Add(action);
            test.TickCharacters(seconds);
            return action;
        }
    }

    /// <summary>
    /// The stack id must match exactly: a pickaxe of a higher number does not do instead.
    /// </summary>
    [Theory]
    [InlineData("mur_tools_pickaxe_1", false)]
    [InlineData("mur_tools_pickaxe_2", true)]
    [InlineData("mur_tools_pickaxe_3", false)]
    [InlineData("mur_tools_axe_3", false)]
    public void ASolderedChestTakesTheToolThatItNames(string tool, bool opens)
    {
        var test = Enter(Design(TwoBoxes, box: """ "unlock_requirement_stack_id": "mur_tools_pickaxe_2", """));
        test.Bag.Add(test.References.InventoryStacks[tool].CreateStack(test.World));
        Assert.Equal(opens, test.Location.LootObjects.GetValue(0).FindUnlockTool(test.Character) is not null);
    }

    [Fact]
    public void SealedChestOpensOnlyOnceTheSealIsLifted()
    {
        var location = Enter(Design(TwoBoxes, box: """ "sealed": true, """)).Location;
        var chest = location.LootObjects.GetValue(0);
        // Unlocking a sealed chest does not throw; it leaves the state as it was, and the call can
        // be made again later.
        chest.UnlockModel.Unlock(location);
        Assert.False(chest.UnlockModel.State);
        chest.SetSealed(false);
        chest.UnlockModel.Unlock(location);
        Assert.True(chest.UnlockModel.State);
    }

    [Fact]
    public void PersistentInventoriesAreFilledOnce()
    {
        var chests = Enter(Design(TwoBoxes, box: """ "persistent_inventory_id": "bank", """)).Location.LootObjects.GetValues();
        // Both chests show one inventory, so filling it for each of them would give 10 stones
        // instead of 5.
        Assert.Same(chests[0].Inventories, chests[1].Inventories);
        Assert.Equal(5, Stones(chests[1]));
    }

    [Fact]
    public void ChestOfAnUnknownKindStaysInTheSave()
    {
        var test = Enter(Design(TwoBoxes));
        // Edits the saved record itself, as if its kind had left the content. The load then makes
        // no object for it, but the record must stay, or saving again would lose the chest for
        // good.
        test.Profile.GlobalMapLocations[Id].Locations[Id].LocationGeneratedData!.LootObjects.Objects.Values.First().DescriptionId =
            "retired";
        test.Reload();
        Assert.Equal(1, test.Location.LootObjects.GetCount());
        Assert.Contains("retired", test.Save(), StringComparison.Ordinal);
    }

    [Fact]
    public void EveryKindOfTheGameIsFilledWithLoot()
    {
        var test = Enter(Design());

        // The safe is filled when it is cracked, and a strongbox by its owner.
        string safe = test.References.SafecrackerDescription.SafeLootObjectId;
        foreach (var kind in test.References.LootObjects.Values.Where(kind => kind.Id != safe && kind.PersistentInventoryId.Length == 0))
        {
            var loot = test.Location.CreateLootObject(new LootObjectSettingsProvider { World = test.World, LootObjectDescription = kind });
            // The kind's id is the failure message, since the loop covers many kinds.
            Assert.False(loot.Inventories.IsEmpty(), kind.Id);
            // Empty cells are fine, but whatever was filled in must be marked as loot.
            foreach (var cell in loot.Inventories.Cells)
                Assert.True(cell.Stack is null or { IsLoot: true });
        }
    }

    /// <summary>
    /// Adds up the stacks of the first inventory part whatever their item, with an empty cell as 0.
    /// </summary>
    private static int Stones(LootObjectModel loot) => loot.Inventories.InventoryParts[0].Cells.Sum(cell => cell.Stack?.GetAmount() ?? 0);
}
