/*
 * Checks how a shed turns food into a pile of eggs, and when feeding or collecting is refused. The
 * constructor places a hen house with small limits in a bare base, and Feed puts berries into its
 * trough through the bag. Production is then caught up by Run, or by a reload followed by
 * UpdateTo.
 */
using Murvel.Model.Home;
using Murvel.Model.Support;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

public class ShedTests
{
    private const string HenHouse = "mur_building_workshop_shed_chicken_1";
    private const string Egg = "mur_consumable_primary_egg_1";

    /// <summary>A berry is worth 10.</summary>
    private const string Small = $$"""
        { "workbenches": { "{{HenHouse}}": { "shed_hunger_per_tick": 10, "feeder_max_capacity": 95, "shed_reproduction_speed": 60,
          "shed_reproduction_amount": 3, "shed_max_capacity": 10 } } }
        """;

    private readonly TestWorld _test = BareBase(Small);
    private readonly ShedWorkbench _shed;

    /// <summary>
    /// Field initialisers run before this body, so the base already exists when the shed is placed.
    /// xUnit creates the class anew for each case, so no food or eggs carry over.
    /// </summary>
    public ShedTests() => _shed = _test.PlaceWorkbench<ShedWorkbench>(HenHouse);

    private RecipeDescription Berries => _shed.Description.Recipes[0];

    /// <summary>
    /// Every 60 seconds cost 10 food, one berry, and give 3 eggs. After 100 seconds that is 3; two
    /// berries end at 6; with nine the pile goes 3, 6, 9 and stops at 10.
    /// </summary>
    [Theory]
    [InlineData(2, 100, 3, ShedWorkbenchStatus.Working)]
    [InlineData(2, 200, 6, ShedWorkbenchStatus.NoFood)]
    [InlineData(9, 1000, 10, ShedWorkbenchStatus.NoSpace)]
    public void LivestockGrowsAsFarAsFoodAndRoomAllow(int berries, double seconds, int pile, ShedWorkbenchStatus status)
    {
        Feed(berries);
        _test.Reload(seconds);
        // A reload builds new objects, so the shed has to be looked up again before it is updated.
        var shed = _test.Again(_shed);
        shed.UpdateTo(_test.Storage);

        Assert.Equal((pile, status), (shed.OutputAmount, shed.ShedWorkbenchStatus));
    }

    /// <summary>
    /// Nine berries make 90, still below 95, so a tenth goes in whole and the trough reaches 100.
    /// The other 40 stay in the bag.
    /// </summary>
    [Fact]
    public void TheLastItemGoesIntoTheTroughWhole()
    {
        Assert.Equal(AddShedFoodReason.NoItemsToFeed, _shed.CanAddFood(_test.Home, Berries, 1).Reason);
        Assert.Equal(AddShedFoodReason.NoHungerStat, _shed.CanAddFood(_test.Home, _test.References.Recipes[Plank], 1).Reason);
        Feed(50);

        Assert.Equal((100, 40), (_shed.FoodAmount, _test.Bag.StackAmount(Berry)));
        Assert.Equal(AddShedFoodReason.FeederIsFull, _shed.CanAddFood(_test.Home, Berries, 1).Reason);
    }

    [Fact]
    public void ThePileIsTakenWholeOrNotAtAll()
    {
        Feed(9);
        _test.Run(_shed, 1000);
        // With the bag full and no food store, the eggs have nowhere to go, and a shed with a pile
        // cannot be removed either.
        _test.FillBag();
        Assert.False(_shed.TryTakeResult(_test.Storage) || _shed.Building.CheckRemove());

        _test.Place("mur_building_storage_food_1");
        Assert.True(_shed.TryTakeResult(_test.Storage));
        _test.Advance(2);
        Assert.Equal((10, true), (_test.Storage.StackAmount(Egg), _shed.IsProducing()));
    }

    [Fact]
    public void EachEggIsReportedOnce()
    {
        var reports = new Reports();
        _test.World.Providers.Analytics = reports;
        Feed(2);

        _test.Run(_shed, 200);

        Assert.Equal(6, reports.Gained);
    }

    private void Feed(int berries)
    {
        _test.Give(Berry, berries);
        _shed.AddFood(_test.Home, Berries, berries);
    }

    private sealed class Reports : AnalyticsProvider
    {
        public int Gained { get; private set; }

        /// <summary>
        /// Sums the counts of all resources, so an egg reported twice would push the total above 6.
        /// </summary>
        public override void SendResourceGained(
            string resourceId, int count, string? source, string? subSource, double durability = 0, int itemLevel = -1,
            string? subVia = null) =>
            Gained += count;
    }
}
