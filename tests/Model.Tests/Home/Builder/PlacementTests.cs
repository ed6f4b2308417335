/*
 * Tests how the builder judges and changes the base grid: placing, moving, upgrading and removing
 * buildings, and what blocks a cell. All but the test of decor bits start from BareBase, so the
 * nexus is the one building on the grid before a test adds its own. Buildings are put down through
 * Place or BuilderWriter, and the answers of the Check methods or the cells themselves are then
 * compared. Checks come in an order, and the first rule that refuses gives the answer, so an
 * expected value also tells which rules were passed before it. Tests that reload show that the
 * grid can be rebuilt from the save.
 */
using System.Numerics;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using static Murvel.Model.Home.BuilderGridModel;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

public class PlacementTests
{
    private const string Generator = "mur_building_functional_generator_4";
    private const string Bench = "mur_building_decor_bench_1";
    private const string Fence = "mur_building_decor_fence_1";
    private const string Field = "mur_building_production_field_1";

    /// <summary>
    /// Price is the good answer here: the player starts with empty hands, so a building whose place
    /// is accepted fails only at the cost. Place, Limit and FreeZone mean that the check stopped
    /// earlier.
    /// </summary>
    [Theory]
    [InlineData(Sawhorse, 26, 26, CheckBuilding.Price)]
    [InlineData(Sawhorse, 31, 31, CheckBuilding.Place)] // on the nexus
    [InlineData(Sawhorse, 24, 26, CheckBuilding.Place)] // half outside the build area
    [InlineData(Sawhorse, 67, 67, CheckBuilding.Place)]
    [InlineData(Armoury, 26, 26, CheckBuilding.Limit)]
    [InlineData("mur_construction_functional_generator_4", 41, 38, CheckBuilding.FreeZone)]
    [InlineData("mur_construction_functional_generator_4", 38, 34, CheckBuilding.Price)]
    [InlineData(Fence, 40, 38, CheckBuilding.Price)] // inside the generator's ring
    public void ANewBuildingIsChecked(string id, int x, int z, CheckBuilding answer)
    {
        var test = BareBase();
        // Tier 3 of the workbench already stands, which is why tier 1 of the same line is answered
        // with Limit although its cell is free.
        test.Place("mur_building_workshop_equipworkbench_3");
        // The ring around this generator keeps other generators away but lets a fence in. Another
        // generator 3 cells off along x is refused with FreeZone, while one 4 cells off along z
        // gets as far as Price.
        test.Place(Generator, new(38, 38));

        Assert.Equal(answer, test.Builder.CheckFinishBuilding(test.References.Buildings[id], 0, new(x, z)));
    }

    [Fact]
    public void ObjectsOfTheLocationBlockTheirCellsUntilTheLastIsGone()
    {
        var test = BareBase();
        var (grid, fence) = (test.Builder.Grid, test.References.Buildings[Fence]);
        var bush = new WorldBox(new Vector3(11, 0, 11), new Vector3(0.5f));
        var cell = test.Home.Description.GetBuilderGridPosition(bush.Center);

        var (blocked, open) = (CheckBuilding.Place, CheckBuilding.Ok);
        // A change of -1 adds an object and +1 takes one away, and the cell keeps the sum. It runs
        // -1, -2, -1, 0, so only the last step opens the cell. A plain flag would open it at the
        // third.
        foreach ((int change, var answer) in new[] { (-1, blocked), (-1, blocked), (1, blocked), (1, open) })
        {
            grid.PlaceOnLocationEditorBuildingGrid(bush, change);
            Assert.Equal(answer, grid.BattleApi.CheckBuildingIsBlocked(fence, cell, 0));
        }
    }

    [Fact]
    public void ABoxBetweenTwoPointsBlocksNoMoreThanLiesBetweenThem()
    {
        var test = BareBase();
        var (grid, fence) = (test.Builder.Grid, test.References.Buildings[Fence]);

        // The corners span 10.2 to 13.8 in x and 10.2 to 11.8 in z, so they fall inside cells and
        // not on their borders.
        grid.PlaceOnLocationEditorBuildingGrid(WorldBox.Between(new Vector3(10.2f, 0, 10.2f), new Vector3(13.8f, 2, 11.8f)), -1);

        // Probes 25 points 2 units apart, from 7 to 15 on both axes. Index 2 is coordinate 11 and
        // index 3 is 13, so the expected pairs are the points (11, 11) and (13, 11), the two that
        // lie within the box.
        var blocked = from x in Enumerable.Range(0, 5)
                      from z in Enumerable.Range(0, 5)
                      let cell = test.Home.Description.GetBuilderGridPosition(new Vector3(7 + 2 * x, 0, 7 + 2 * z))
                      where grid.BattleApi.CheckBuildingIsBlocked(fence, cell, 0) == CheckBuilding.Place
                      select (x, z);
        Assert.Equal([(2, 2), (3, 2)], blocked);
    }

    [Fact]
    public void ABuildingWhoseLineIsNamedAfterItCountsOnce()
    {
        var test = BareBase();
        test.Place(Sawhorse);
        // Id and SubType are the same string here. A counter that books a building under both
        // would hit one key twice and report 2, so this equality is what makes the next assertion
        // worth having.
        Assert.Equal(Sawhorse, test.References.Buildings[Sawhorse].SubType);
        Assert.Equal((1, 1), (test.Home.Buildings.CountBuilding(Sawhorse), test.Home.Buildings.CountSameTypeBuilding(Sawhorse)));
    }

    [Fact]
    public void ScaffoldsAreLimited()
    {
        var test = BareBase();
        var last = test.Place(Chest);
        // With skipConstructionTime false the four upgrades stay unfinished and use up the
        // allowance. The chest was placed beforehand as the candidate for a fifth.
        for (int i = 0; i < 4; i++)
            test.Home.BuilderWriter.UpgradeBuilding(test.Place(Sawhorse), skipConstructionTime: false);

        Assert.Equal(CheckBuilding.SimultaneousConstructionsLimit, test.Builder.CheckUpgradeBuilding(last));
        // A new fence is still accepted, so the limit stops further upgrades without stopping this
        // kind of building.
        Assert.Equal(
            CheckBuilding.Ok, test.Builder.CheckBuildBuilding(new(26, 26), 0, test.References.Buildings[Fence], checkRecipe: false));
    }

    [Fact]
    public void FieldsAreLimitedByTheWell()
    {
        var test = BareBase();
        List<CheckBuilding> answers = [];
        // Each well tier adds room for two fields: after tier 1 the third field is refused, after
        // tier 2 the fifth. With six fields standing beside tier 3 the answer turns from
        // WellLevelTooLow to Limit, because the cap on the building itself is reached.
        foreach (int wellTier in (int[])[1, 2, 3])
        {
            test.Place($"mur_building_production_well_{wellTier}");
            answers.Add(Check());
            test.Place(Field);
            test.Place(Field);
            answers.Add(Check());
        }

        var (ok, dry) = (CheckBuilding.Ok, CheckBuilding.WellLevelTooLow);
        Assert.Equal([ok, dry, ok, dry, ok, CheckBuilding.Limit], answers);

        CheckBuilding Check() => test.Builder.CheckBuildBuilding(new(26, 26), 0, test.References.Buildings[Field], checkRecipe: false);
    }

    [Fact]
    public void DemolitionIsRefusedWhileSomethingWouldBeLost()
    {
        var test = BareBase();
        var chest = test.Place<ContainerBuildingModel>(Chest);
        Assert.Equal(CheckBuilding.NotPickable, Check(test.Home.Buildings.Get<NexusBuildingModel>().Single()));

        // The refusals are provoked one after another on the same chest, and each must be cleared
        // before the next can show. An item inside comes first, then a full bag that has no room
        // for the refund, then a shed that takes it.
        chest.Inventories.Add(test.NewStack(Stone));
        Assert.Equal(CheckBuilding.SomethingInside, Check(chest));
        chest.Inventories.ClearCells();
        test.FillBag();
        Assert.Equal(CheckBuilding.NoInventoryPlace, Check(chest));
        test.Place(TimberShed);
        Assert.Equal(CheckBuilding.Ok, Check(chest));
        // Nothing else stands in the way any more, so Broken is the sole reason for this refusal.
        chest.SetBroken(true);
        Assert.Equal(CheckBuilding.Broken, Check(chest));

        CheckBuilding Check(BuildingModel building) => test.Builder.CheckRemoveBuilding(building, checkRecipe: true);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AfterRandomChangesTheGridEqualsOneRebuiltFromTheSave(int seed)
    {
        var test = BareBase();
        // A fixed seed makes a failing run repeatable. Adding or reordering calls to random
        // changes the whole sequence for that seed.
        var random = new Random(seed);
        var builder = test.Home.BuilderWriter;
        string[] ids = [Fence, Bench, Bench, Sawhorse, Generator, "mur_building_personal_tent_1"];
        int changes = 0;
        for (int step = 0; step < 1500; step++)
        {
            var (cell, turn) = (new BuilderGridPosition(random.Next(23, 45), random.Next(23, 45)), random.Next(4));
            var placed = test.Home.Buildings.Values.Where(each => each.AlignToGrid && each is not NexusBuildingModel).ToList();
            // With nothing placed, Next(0) returns 0 and ElementAtOrDefault gives null, which the
            // guards of the cases below rely on.
            var building = placed.ElementAtOrDefault(random.Next(placed.Count));
            var fresh = test.References.Buildings[ids[random.Next(ids.Length)]];
            // Of eight rolls, three try to build, one may remove, one may upgrade and three try to
            // move. Removal needs a second roll of one in three, so it comes up in about 1 of 24
            // steps and the grid can fill.
            switch (random.Next(8))
            {
                case < 3 when builder.CheckBuildBuilding(cell, turn, fresh, checkRecipe: false) == CheckBuilding.Ok:
                    builder.SetBuilding(cell, turn, fresh);
                    break;
                case 3 when building is not null && random.Next(3) == 0:
                    builder.RemoveBuildingAt(test.CellOf(building));
                    break;
                case 4 when building?.Description.NextTier is not null:
                    builder.UpgradeBuilding(building, skipConstructionTime: true);
                    break;
                case > 4 when building is not null
                    && builder.CheckTranslateBuilding(building.Description, turn, cell, test.CellOf(building)) == CheckBuilding.Ok:
                    builder.TranslateBuilding(test.CellOf(building), cell, turn);
                    break;
                default:
                    // Continues the for loop, not the switch, so a step whose guard failed is not
                    // counted as a change.
                    continue;
            }

            changes++;
        }

        var before = Cells(test);
        // Guards against an empty success: if nearly all steps were refused, the comparisons below
        // would hold without proving much.
        Assert.True(changes > 300);
        Assert.All(test.Home.Buildings.Values.Where(each => each.AlignToGrid), each => Assert.True(builder.CheckBuildingRect(each)));
        test.Reload();
        Assert.Equal(before, Cells(test));
        // Entering the location is a second way to arrive at the grid and must give the same cells
        // as the reload did.
        test.EnterLocation();
        Assert.Equal(before, Cells(test));
    }

    [Fact]
    public void AnUpdateCanMoveABuildingOfTheDesignOnTheGrid()
    {
        var test = BareBase();
        var bench = test.Home.BuilderWriter.SetBuilding(new(26, 26), 0, test.References.Buildings[Bench], genReferenceTag: "seat");
        var cellSize = test.Home.Description.BuilderGridSpaceTransform.CellSize;
        var design = new BuilderInitializationContext();
        // The design entry carries the tag "seat" that the bench was built with, which ties the
        // two together. Its position is 4 cells further along x, so the bench must go from (26,
        // 26) to (30, 26).
        design.Buildings.Add(new(Bench, "seat", true, bench.Position + new Vector3(4 * cellSize, 0, 0), Quaternion.Identity, false, null));

        test.Reload();
        new BuilderModelInitializer(test.Home, test.World).Init(design);

        // The reload made new models, so the bench has to be fetched again before its cell is
        // read.
        bench = test.Again<BuildingModel>(bench);
        Assert.Equal((new(30, 26), true), (test.CellOf(bench), test.Home.BuilderWriter.CheckBuildingRect(bench)));
    }

    [Fact]
    public void CheckingAPlaceAmongManyBuildingsAllocatesNothing()
    {
        var test = BareBase();
        for (int i = 0; i < 200; i++)
            test.Place(Bench);
        var (builder, raised) = (test.Builder, test.References.Buildings["mur_construction_functional_generator_4"]);
        // Descriptions are looked up and the generator is placed before the measurement, so that
        // only the checks count.
        var (field, moved) = (test.References.Buildings[Field], test.Place(Generator, new(26, 38)).Description);

        Assert.Equal(0, Garbage.Of(() =>
        {
            // The answers are verified inside the measured call because a check that stops at an
            // early rule could allocate nothing and still prove nothing. The last one moves a
            // generator by a single cell, so its own old cells must not block it.
            if (builder.CheckFinishBuilding(raised, 1, new(38, 38)) != CheckBuilding.Price
                || builder.CheckFinishBuilding(field, 0, new(38, 38)) != CheckBuilding.Price
                || builder.CheckTranslateBuilding(moved, 1, new(27, 38), new BuilderGridPosition(26, 38)) != CheckBuilding.Ok)
                Assert.Fail("A check ended early.");
        }));
    }

    [Fact]
    public void ADraftGoesToTheNearestFreePlace()
    {
        var test = BareBase();
        var api = test.Builder.Grid.BattleApi;

        // Both searches are held to one exact cell, not just to any free one, so a change in the
        // order of the search shows here.
        Assert.True(
            api.FindNearestFreeCoords(new Vector2(36), test.References.Buildings[Fence], test.Home, new Vector3(3, 0, 1), out var place));
        Assert.Equal(new BuilderGridPosition(36, 33), place); // Right beside the nexus.
        Assert.Equal(new BuilderGridPosition(32, 33), api.GetFreeCellCoords(new(32, 32), test.Home));
    }

    [Fact]
    public void GrassIsClearedUnderABuildingForGood()
    {
        var test = BareBase();
        test.Home.BuilderWriter.RemoveBuildingAt(test.CellOf(test.Place(Sawhorse, new(26, 26))));
        // The sawhorse is gone and the home loaded again, so the cleared cells can come only from
        // what was saved.
        test.Reload();
        var grid = test.Builder.Grid;

        Assert.True(grid.IsRectClearedFromDecor(new(26, 26), new(27, 27), anyCell: false));
        // Both corners belong to the rectangle. Column 28 was never built on, so asking for all
        // cells fails, while below the one cleared cell (27, 27) is enough for anyCell.
        Assert.False(grid.IsRectClearedFromDecor(new(26, 26), new(28, 27), anyCell: false));
        Assert.True(grid.IsRectClearedFromDecor(new(27, 27), new(28, 28), anyCell: true));
    }

    /// <summary>
    /// The rows lie at the edges of 32-bit and 64-bit words. C# takes the shift count of an int
    /// modulo 32, so with a 32-bit mask row 32 would share the bit of row 0.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(31)]
    [InlineData(32)]
    [InlineData(63)]
    public void EachRowOfTheClanBaseHasABitOfItsOwn(int row)
    {
        var decor = new CellsWithoutDecorModel(new BuildingSiteData(), 68, 68, isClanBase: true);
        decor.ApplyCellsWithoutDecor(new(5, row), new(5, row));

        // All 68 rows are scanned, so a row that shares the bit would turn up as a second entry.
        Assert.Equal([row], Enumerable.Range(0, 68).Where(z => decor.IsRectClearedFromDecor(new(5, z), new(5, z), anyCell: true)));
    }

    private static List<BuilderGridCellModel?> Cells(TestWorld test)
    {
        // Empty cells stay in the list as null and the order is fixed by layer, x and z. An index
        // therefore means the same cell in two snapshots, and a building that shifted makes them
        // differ.
        var grid = test.Builder.Grid;
        return [.. from layer in Enum.GetValues<Layer>()
            from x in Enumerable.Range(0, 68)
            from z in Enumerable.Range(0, 68)
            select grid.GetItem(layer, new(x, z), clamp: false)];
    }
}
