/*
 * Checks the actions that use up something at a building: pets eating from a feeder, work on a
 * construction site, and attacks with an axe or dynamite. SiegeBuilding picks the attack by the
 * tool that the building asks for and returns null when none can start. The tests begin
 * empty-handed, give what is needed and tick the characters to the moment where tools, health or
 * stock must have changed.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Characters;

public class BuildingActionTests
{
    private const string Chest = "mur_building_storage_chest_1";
    private const string Feeder = "mur_building_workshop_feeder_1";
    private const string Dynamite = "mur_tools_dynamite_1";

    /// <summary>
    /// Gives the chest and the feeder their tool and its cost, so that the expected numbers rest on
    /// these values.
    /// </summary>
    private const string Breakable = """
        {
          "buildings": {
            "mur_building_storage_chest_1": { "destruct_tool_tag": "axe_1", "destruct_tool_cost": 4 },
            "mur_building_workshop_feeder_1": { "destruct_tool_tag": "mur_tools_dynamite_1", "destruct_tool_cost": 3 }
          }
        }
        """;

    private readonly TestWorld _test = TestWorld.EmptyHanded(Breakable);

    private CharacterModel Player => _test.Character;

    [Fact]
    public void PetsEatInTurnAndNoMoreThanThereIs()
    {
        var feeder = _test.Place<FeederBuildingModel>(Feeder);
        var (first, second) = (HungryPet(20), HungryPet(20));
        // Tops the stock up to exactly 30, whatever was there before.
        _test.Pets.AddPetFood(30 - _test.Pets.FoodAmount);
        first.EatAction(_test.Home, feeder);
        second.EatAction(_test.Home, feeder);

        _test.TickCharacters(0.01);
        // The second pet has its place at the feeder but eats nothing while the first is at it.
        Assert.Equal((true, 20), (second.States.Eating.Activated, second.Stats.PetHunger.Amount));
        _test.TickCharacters(1000);

        // The first pet eats 20 of the 30. The 10 left over bring the second from 20 down to 10,
        // and it stops there, since the stock must not go below 0.
        Assert.Equal([0, 10, 0], [first.Stats.PetHunger.Amount, Math.Round(second.Stats.PetHunger.Amount), _test.Pets.FoodAmount]);
        Assert.Equal((true, false, false), (second.Actions.IsEmpty, second.States.Eating.Activated, feeder.HasWorkWithWorkers));
    }

    [Fact]
    public void AWorkerIsReleasedWhenItsBuildingGoes()
    {
        var feeder = _test.Place<FeederBuildingModel>(Feeder);
        var pet = HungryPet(20);
        _test.Pets.AddPetFood(100);
        pet.EatAction(_test.Home, feeder);
        _test.TickCharacters(0.01);

        // The feeder goes in the middle of the meal, and the pet must drop its action, its state
        // and its link to the feeder.
        _test.Home.Buildings.RemoveItem(feeder.InstanceId);

        Assert.Equal((true, false, null), (pet.Actions.IsEmpty, pet.States.Eating.Activated, pet.ActionApi.EatActionApi.CurrentFeeder));
    }

    [Fact]
    public void WorkOnASiteTurnsItIntoTheBuilding()
    {
        var site = _test.Place(_test.References.Buildings.Values.OfType<ConstructionBuildingDescription>().First(IsBuiltByHand).Id);
        _test.Home.Buildings.StartConstruction(site);
        var upgrades = new List<BuildingModel>();
        _test.Builder.OnBuildingUpgrade += (old, _) => upgrades.Add(old);
        // Read after the construction has started. Half of this time must not finish the site, and
        // one and a half times must.
        var seconds = site.GetConstructionRemainingTime();

        Player.ManualConstructionAction(_test.Home, site);
        _test.TickCharacters(seconds / 2.0);
        Assert.Empty(upgrades);
        _test.TickCharacters(seconds);

        Assert.Equal([site], upgrades);
        Assert.Equal((true, null), (Player.Actions.IsEmpty, Player.ActionApi.ManualConstructionActionApi.CurrentBuilding));

        static bool IsBuiltByHand(BuildingDescription design) =>
            design.Id.StartsWith("mur_construction_storage_food", StringComparison.Ordinal);
    }

    [Fact]
    public void ABlowOnASpikedBuildingCostsBothSides()
    {
        var chest = _test.Place(Chest);
        chest.SetSpikesDamage(9);
        // Without the axe there is nothing to strike with, so no action starts.
        Assert.Null(Player.SiegeBuilding(chest, _test.Home));
        var axe = (DurabilityInventoryStack)_test.Wear("mur_tools_axe_2");

        Assert.IsType<SiegeAction>(Player.SiegeBuilding(chest, _test.Home));
        // Refused because the first blow is still under way; the numbers below are those of a
        // single blow.
        Assert.Null(Player.SiegeBuilding(chest, _test.Home));
        _test.TickCharacters(1);
        _test.TickCharacters(1);

        // One blow takes 20 from the chest, the cost of 4 from the axe and the spikes' 9 from the
        // player.
        Assert.Equal((20, 4, 9), (chest.MaxHealth - chest.Health, axe.MaxDurability - axe.Durability, Player.Stats.Health.DamagedHealth));
        Assert.True(Player.Actions.IsEmpty);
    }

    [Fact]
    public void DynamiteIsTakenFromSeveralCellsOnceItIsPlanted()
    {
        var target = _test.Place(Feeder);
        var cells = _test.Bag.InventoryParts[0].Cells;
        cells[0].Add(_test.NewStack(Dynamite, 2));
        // Two sticks are fewer than the cost of 3.
        Assert.Null(Player.SiegeBuilding(target, _test.Home));
        cells[1].Add(_test.NewStack(Dynamite, 5));
        var planted = 0;

        Assert.IsType<DynamiteAction>(Player.SiegeBuilding(target, _test.Home)).OnDynamiteSet += _ => planted++;
        _test.TickCharacters(1.7);
        // Planting takes a moment, and until then the bag keeps its 7 sticks, so an attack broken
        // off earlier would cost nothing.
        Assert.Equal(7, _test.Bag.StackAmount(Dynamite));
        _test.TickCharacters(0.2);
        Player.SiegeBuilding(target, _test.Home);
        _test.TickCharacters(10);

        // The 3 sticks come from two cells: both of the first and one of the second, which leaves
        // 4. The second attack changed nothing, as dynamite was already attached.
        Assert.Equal((1, true, true, 4), (planted, target.DynamiteAttached, cells[0].IsEmpty(), _test.Bag.StackAmount(Dynamite)));
    }

    [Theory]
    [InlineData("forest_to_lake", 4)]
    [InlineData("coastline_to_isle", 2)]
    public void EveryStrongboxIsFullAndYieldsToTheDynamiteThatItAsksFor(string route, int count)
    {
        // Home is friendly and the strongboxes' location neutral, so both cases show that the
        // attitude doesn't stand in the way of an attack.
        Assert.Equal(Attitude.Friendly, _test.Home.GetRelationTo(Player).Attitude);
        var location = _test.Travel(route);
        var boxes = location.Buildings.Values.OfType<ContainerBuildingModel>().Where(static box => !box.IsBroken).ToList();
        Assert.Equal((count, Attitude.Neutral), (boxes.Count, location.GetRelationTo(Player).Attitude));

        foreach (var box in boxes)
        {
            // Gives exactly the cost, so the bag must be empty of dynamite afterwards.
            _test.Give(box.DestructToolTag, box.DestructToolCost);
            var planting = Assert.IsType<DynamiteAction>(Player.SiegeBuilding(box, location));
            _test.TickCharacters(5);

            Assert.Equal((true, 0, false), (box.DynamiteAttached, _test.Bag.StackAmount(Dynamite), box.Inventories.IsEmpty()));
            // The box still stands with the dynamite attached, and its health is no more than the
            // sticks can do together: their damage times their number.
            Assert.InRange(box.Health, 1, planting.Tool.ToolDamage * box.DestructToolCost);
        }
    }

    /// <summary>
    /// Hunger is what the pet still has to eat: it falls as the pet feeds and is 0 when it is full.
    /// </summary>
    private CharacterModel HungryPet(double hunger)
    {
        var pet = _test.Stage(_test.GivePet("lizard_1").CharacterModel);
        pet.Stats.PetHunger.Amount = hunger;
        return pet;
    }
}
