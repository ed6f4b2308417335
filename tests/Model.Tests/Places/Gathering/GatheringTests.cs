/*
 * Checks what a character gets out of trees and other resources, when a gathering comes to
 * nothing, and how quick looting fills the bag. The character starts empty-handed, so each test
 * hands out just the tools it needs. Plant puts a resource into the location and Gather queues one
 * harvest and ticks until the action queue is empty. The tests then compare bag, tool durability
 * and the amount left in the resource.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Tests.Characters;

namespace Murvel.Model.Tests.Places;

public class GatheringTests
{
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Axe = "mur_tools_axe_1";

    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private CharacterModel Player => _test.Character;

    [Fact]
    public void ATreeFelledAcrossASaveGivesItsExactYield()
    {
        _test.SetStoryLevel(10);
        // Noted before the first swing, because the tool wears by one with each of the three.
        var durability = ((DurabilityInventoryStack)_test.Wear(Axe)).Durability;
        var tree = Plant("tree_1");
        Gather(tree);

        _test.Reload();
        // The tree is looked up again by its id, since the one from before the load need not be
        // the one now in the location.
        tree = _test.Location.ResourceObjects.ToList().Single(resource => resource.InstanceId == tree.InstanceId);
        var announced = new List<string>();
        // Subscribed after the load and the first swing, so only the last two gatherings are
        // announced here.
        _test.World.WorldEventBus.OnGather += (_, id, _) => announced.Add(id);
        Gather(tree);
        Gather(tree);

        // Three swings with three pieces of wood each give 9, and the experience matches. The
        // first swing's share must have come through the save for this to hold.
        Assert.Equal((9, 9, 2), (_test.Bag.StackAmount(Wood), _test.Player.Exp, announced.Count));
        Assert.False(_test.Location.CheckObjectPlacedToLocation(tree));
        Assert.Equal(durability - 3, ((DurabilityInventoryStack?)Player.Equip.GetStack(Axe))?.Durability);
    }

    [Fact]
    public void EveryResourceGivesAllThatItListsToTheBestTools()
    {
        _test.Wear("mur_tools_drill_4");
        _test.Wear("mur_tools_pump_4");
        foreach (var design in _test.References.ResourceObjects.Values.Where(design => design.Stacks.Count > 0))
        {
            var resource = Plant(design);
            var takers = new List<IInventories?> { _test.Bag, Player.Equip };
            // What doesn't go to the player may end up in a new resource object, so the loot of
            // each one created counts as well. The handler is added after Plant, which keeps the
            // resource itself out of the sum.
            void NoteBag(ResourceObjectModel bag) => takers.Add(bag.Loot);

            _test.Location.ResourceObjects.OnCreated += NoteBag;
            // The limit on swings turns a resource that can't be emptied with these tools into a
            // failed count instead of an endless loop.
            for (var swings = 0; resource.Amount > 0 && swings < 200; swings++)
                Gather(resource);
            _test.Location.ResourceObjects.OnCreated -= NoteBag;

            // The design's id stands on both sides only so that a failure names the resource.
            foreach (var (item, count) in design.Stacks)
                Assert.Equal((design.Id, count), (design.Id, takers.Sum(taker => taker?.StackAmount(item.Id))));
            // The sums are totals, so the wood of one design would otherwise count for the next.
            _test.Bag.ClearCells();
        }
    }

    [Theory]
    [InlineData("no tool")]
    [InlineData("broken tool")]
    [InlineData("steering")]
    [InlineData("stun")]
    [InlineData("tree gone")]
    public void AGatheringThatIsCalledOffYieldsNothing(string reason)
    {
        var axe = reason == "no tool" ? null : _test.Wear(Axe) as DurabilityInventoryStack;
        var (tree, cancelled) = (Plant("tree_1"), 0);
        // The harvest is queued first and disturbed afterwards; only the missing tool is there
        // from the beginning.
        Player.HarvestAction(_test.Location, tree).OnCanceled += _ => cancelled++;
        // The largest possible loss breaks the axe whatever durability it has.
        if (reason == "broken tool")
            axe?.ChangeDurability(int.MinValue);
        if (reason == "steering")
            Player.Movement.SetDirection(Vector3.UnitX, 1);
        // The stun lasts one second and the test waits two, so it is over when the queue is
        // checked.
        if (reason == "stun")
            Player.Stun(1);
        if (reason == "tree gone")
            _test.Location.RemoveLocationObject(tree);

        _test.Advance(2);

        // Cancelled exactly once, with no wood in the bag and the tree still at its full amount of
        // 3.
        Assert.Equal((1, 0, 3, true), (cancelled, _test.Bag.StackAmount(Wood), tree.Amount, Player.Actions.IsEmpty));
    }

    [Fact]
    public void QuickLootLeavesWhatDoesNotFit()
    {
        var corpse = _test.Spawn(Arena.Tripod);
        corpse.Inventories.Add(_test.NewStack(Wood, 50));
        corpse.Inventories.Add(_test.NewStack("mur_tools_murdice_1", 2));
        // A cell holds 100 pieces of wood, so this leaves room for 30 more and no empty cell.
        _test.Give(Wood, 100 * _test.Bag.CellsCount() - 30);
        var (cells, looted) = (corpse.Inventories.InventoryParts[0].Cells, new List<(int, int)>());

        Player.Enqueue(new QuickLootAction(Player, corpse, corpse.Position, cells, animate: true, _test.World)).OnQuickLooted +=
            (_, taken, rest, _) => looted.Add((taken, rest));
        _test.Advance(0.6);

        // Of the 50 pieces 30 fit and 20 stay. The two murdice need no bag cell, as they go to the
        // catch ball cell of the equipment. The corpse counts as looted although wood is left in
        // it.
        Assert.Equal([(30, 20), (2, 0)], looted);
        Assert.Equal((20, 1), (corpse.Inventories.StackAmount(Wood), corpse.Inventories.OccupiedCellsCount()));
        Assert.Equal((2, true, true), (Player.EquipCells.CatchBallCell?.Stack?.GetAmount(), corpse.IsCorpseLooted, Player.Actions.IsEmpty));
    }

    private ResourceObjectModel Plant(string id) => Plant(_test.References.ResourceObjects[$"mur_resourse_object_{id}"]);

    private ResourceObjectModel Plant(ResourceObjectDescription design) => _test.Location.CreateResourceObject(new ResourceObjectSettingsProvider
    {
        World = _test.World,
        Location = _test.Location,
        ResourceObjectDescription = design,
        Position = Vector3.UnitZ,
    })!;

    /// <summary>
    /// One call is one swing, so a resource with an amount of 3 needs three calls.
    /// </summary>
    private void Gather(ResourceObjectModel resource)
    {
        Player.HarvestAction(_test.Location, resource).OnGatherCollect += static _ => { }; // What nobody watches isn't announced.
        while (!Player.Actions.IsEmpty)
            _test.TickCharacters(0.1);
    }
}
