/*
 * Drives a bag, a chest and worn equipment through 1500 random operations and checks that handling
 * alone changes no item. A step picks an owner, takes a census of all stacks, performs one
 * operation and compares the census again. Adding and removing skip that comparison, because they
 * change the totals by design. The seed feeds both the world and the one Random that all helpers
 * draw from, so adding or reordering a draw changes the whole run behind a given seed.
 */
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

/// <summary>Whatever the player does with a bag, a backpack and a chest, no item appears, vanishes or changes.</summary>
public class BagPropertyTests
{
    private static readonly string[] _goods = [Herb, Tonic, Wood, Sword, Axe, Ring, "mur_backpack_1_common", "mur_backpack_3_common"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void RandomHandlingKeepsEveryItem(int seed)
    {
        var test = TestWorld.EmptyHanded(seed: seed);
        var random = new Random(seed);
        test.Wear("mur_backpack_1_common");
        for (int step = 0; step < 1500; step++)
        {
            // Reloads at steps 499, 999 and 1499. The owners are fetched after this point in every
            // step, so none from before a reload is used again.
            if (step % 500 == 499)
                test.Reload();

            var owners = Owners(test);
            // Picks the bag or the chest. The equipment at index 2 comes into play through the
            // backpack swap and the default drag.
            var owner = owners[random.Next(2)];
            var before = Census(test);
            switch (random.Next(12))
            {
                case 0:
                    AddIfItFits(test, owner, random);
                    continue;
                case 1:
                    AnyCell(owner, random).Remove();
                    continue;
                case 2:
                    owner.Sort(desc: random.Next(2) == 0);
                    break;
                case 3:
                    owner.Compact(random.Next(3));
                    break;
                // When the drawn cell can't be split, the guard fails and the step falls through
                // to the default drag.
                case 4 or 5 when AnyCell(owner, random) is var cell && owner.CheckSplit(cell):
                    owner.Split(cell);
                    break;
                case 6:
                    SwapBackpack(test, owner, random);
                    break;
                default:
                    var target = owners[random.Next(3)];
                    owner = owners[random.Next(3)];
                    Drag(test, owner, AnyCell(owner, random), target, AnyCell(target, random), random);
                    break;
            }

            Assert.Equal(before, Census(test));
        }

        // Nothing may have escaped into the shop inbox, which the census doesn't count.
        Assert.Empty(test.Player.ShopInbox.Items);
    }

    private static IInventories[] Owners(TestWorld test) =>
        [test.Bag, test.Chest(layout: "mur_inventory_loot_15"), test.Player.Character.Equip];

    private static IInventoryCell AnyCell(IInventories owner, Random random) => owner.Cells.ElementAt(random.Next(owner.CellsCount()));

    private static void SwapBackpack(TestWorld test, IInventories owner, Random random)
    {
        var equip = test.Player.Character.Equip;
        var worn = equip.Cells.First(cell => cell.CheckTag("backpack"));
        // Prefers a backpack, so that real swaps come up often; without one, a random cell tries
        // to take the worn backpack's place.
        var other = owner.Cells.FirstOrDefault(cell => cell.Stack?.GetDescription().IsBackpack == true) ?? AnyCell(owner, random);
        if (random.Next(2) == 0)
            Drag(test, equip, worn, owner, other, random);
        else
            Drag(test, owner, other, equip, worn, random);
    }

    private static void Drag(
        TestWorld test, IInventories from, IInventoryCell fromCell, IInventories to, IInventoryCell toCell, Random random)
    {
        if (from.CheckDragItemTo(fromCell, toCell))
            from.DragItemTo(test.Player.Character, fromCell, to, toCell, moveRemainingAmount: random.Next(2) == 0);
    }

    private static void AddIfItFits(TestWorld test, IInventories owner, Random random)
    {
        // GetItems may draw the same good twice, and Distinct keeps ToDictionary from throwing on
        // the repeated key. The upper bound is exclusive: with a maximum of 20 the amount is 1 to
        // 39, so it can need two stacks.
        var amounts = random.GetItems(_goods, 3).Distinct().Select(test.Item)
            .ToDictionary(item => item, item => random.Next(1, item.MaxAmount * 2));
        // Asks for all goods together. After a yes, every single Add below has to succeed.
        if (!owner.CanAddAll(amounts))
            return;

        foreach (var (item, amount) in amounts)
        {
            int expected = owner.StackAmount(item.Id) + amount;
            foreach (var stack in item.CreateStacks(test.World, amount))
            {
                // Gives stats values from -1 to 1 in steps of 1/8 and takes up to 699 durability,
                // so that two items of one kind can be told apart in the census.
                stack.GetStats().ForEach(statId => stack.SetFluct(statId, random.Next(-8, 9) / 8f));
                (stack as DurabilityInventoryStack)?.ChangeDurability(-random.Next(700));
                Assert.True(owner.Add(stack));
            }

            Assert.Equal(expected, owner.StackAmount(item.Id));
        }
    }

    /// <summary>
    /// Items with durability are listed one by one with their state, others as a sum per id.
    /// Merging or splitting plain stacks therefore changes nothing here, and the sorting makes cell
    /// positions irrelevant.
    /// </summary>
    private static List<string> Census(TestWorld test) =>
    [
        .. Owners(test).SelectMany(owner => owner.GetAllStacks())
            .GroupBy(stack => stack is DurabilityInventoryStack worn
                ? $"{worn.Id} #{worn.InstanceId} {worn.Durability}/{worn.MaxDurability} {worn.CalculateScore()}"
                : stack.Id)
            .Select(group => $"{group.Key}: {group.Sum(stack => stack.GetAmount())}")
            .Order(),
    ];
}
