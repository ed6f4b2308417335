/*
 * Checks the life of a field: paying for seeds, growing through stages, harvesting, reseeding and
 * uprooting. The tests work on a bare base with one field, and JSON overrides change the recipe's
 * ingredients or yield where a case needs it. Time moves through Advance or Run, while
 * SkipProduction finishes a crop at once.
 */
using Murvel.Model.Home;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

public class FieldTests
{
    private const string Field = "mur_building_production_field_1";
    private const string Seed = "mur_seed_turnip_2";
    private const string Turnip = "mur_consumable_primary_turnip_2";
    private const string Recipe = Turnip + "_grow";

    /// <summary>
    /// A field takes at most 8 units, or as many as the seeds pay for. With 7 seeds at 3 each it
    /// plants 2 units and leaves 1 seed, and uprooting brings the count back to 7.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 8)]
    [InlineData(1, 3, 3)]
    [InlineData(3, 7, 2)]
    public void PlantingPaysForEveryUnitAndUprootingGivesJustThatBack(int seedsEach, int seeds, int units)
    {
        var test = BareBase($$"""{ "recipes": { "{{Recipe}}": { "ingredients": { "{{Seed}}": {{seedsEach}} } } } }""");
        var field = test.PlaceWorkbench<FieldWorkbench>(Field);
        test.Give(Seed, seeds);

        field.AddToCraftQueue(test.Storage, Recipe);
        Assert.Equal((units, seeds - (units * seedsEach)), (field.GrowingItem?.Amount, test.Bag.StackAmount(Seed)));
        field.RemoveFromCraftQueue(test.Storage);
        Assert.Equal(seeds, test.Bag.StackAmount(Seed));
    }

    [Fact]
    public void WhatAFieldCannotTakeAsPaymentIsNotPlanted()
    {
        // The bag holds both the seed and the ring, so the refusal comes from the kind of payment
        // and not from a shortage.
        var test = BareBase($$"""{ "recipes": { "{{Recipe}}": { "ingredients": { "mur_ring_1": 1 } } } }""");
        var field = test.PlaceWorkbench<FieldWorkbench>(Field);
        test.Give(Seed, 1);
        test.Give("mur_ring_1");
        var stock = test.Stock();

        ExpectedLog.Error("field workbench");
        field.AddToCraftQueue(test.Storage, Recipe);
        // Uprooting after the refused planting must not hand out a refund that was never paid.
        field.RemoveFromCraftQueue(test.Storage);

        Assert.Equal(stock, test.Stock());
    }

    [Fact]
    public void ACropGrowsThroughItsStagesAndIsSownAgainFromItsOwnSeeds()
    {
        var test = BareBase();
        var field = test.PlaceWorkbench<FieldWorkbench>(Field);
        double start = test.Clock.Now;
        List<(FieldWorkbenchStatus, double)> stages = [];
        field.StatusChanged += status => stages.Add((status, test.Clock.Now - start));
        test.Give(Seed, 5);
        field.AddToCraftQueue(test.Storage, Recipe);
        // Updating before the clock moves makes JustSown arrive at second 0.
        field.UpdateTo(test.Storage);

        test.Advance(200, step: 1);
        Assert.Equal([(FieldWorkbenchStatus.JustSown, 0), (FieldWorkbenchStatus.Growing, 31), (FieldWorkbenchStatus.Ready, 120)], stages);
        Assert.Equal(FieldTakeResultStatus.BarnNotBuilt, field.CanTakeResult(test.Home));

        // All 5 seeds went into the first sowing, so the 5 new units can only be paid from the
        // harvest, which also leaves 5 turnips in the bag.
        Assert.True(field.TryReseed(test.Storage));
        test.Advance(2, step: 1);
        Assert.Equal(
            (5, 5, FieldWorkbenchStatus.JustSown), (test.Bag.StackAmount(Turnip), field.GrowingItem?.Amount, field.FieldWorkbenchStatus));
    }

    [Fact]
    public void AHarvestOfSeveralStacksThatDoesNotFitStaysInTheField()
    {
        // Without ingredients the field fills to 8 units, and 8 × 20 = 160 turnips. The store
        // alone cannot hold them, so one bag cell must be freed as well.
        var test = BareBase($$"""{ "recipes": { "{{Recipe}}": { "result": { "result_amount": 20 }, "ingredients": "$remove" } } }""");
        var field = test.PlaceWorkbench<FieldWorkbench>(Field);
        test.Place("mur_building_storage_food_1");
        test.FillBag();
        field.AddToCraftQueue(test.Storage, Recipe);
        field.SkipProduction(test.Player, test.Storage, field.GetSkipProductionPrice(test.Player), 120);

        Assert.False(field.TryCollectToInventory(test.Storage));
        test.Bag.Cells.First().Remove();
        Assert.True(field.TryCollectToInventory(test.Storage));
        Assert.Equal(160, test.Storage.StackAmount(Turnip));
    }

    /// <summary>
    /// A crop takes 120 seconds. It grows for 50 before the break and 10 after the repair, leaving
    /// 60; the 1000 seconds in between count for nothing.
    /// </summary>
    [Fact]
    public void ABrokenFieldDoesNotGrow()
    {
        var test = BareBase();
        var field = test.PlaceWorkbench<FieldWorkbench>(Field);
        test.Give(Seed);
        field.AddToCraftQueue(test.Storage, Recipe);
        test.Run(field, 50);
        field.Building.SetBroken(true);
        test.Run(field, 1000);
        field.Building.SetBroken(false);
        test.Run(field, 10);

        Assert.Equal(60, field.GetTimeToFinishCraftQueue());
    }
}
