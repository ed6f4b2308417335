/*
 * Runs building controllers and builder buttons against small designs written for the purpose.
 * Most tests begin with Start, which loads the Design text into a home with a cleared plot, and
 * set buildings down with Put by the short ids of that text. The test of a location's own builder
 * tab uses another design and travels there instead. Models are then changed directly, and the
 * checks read what the controllers and buttons make of it.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Home;

/// <summary>The kinds of buildings and buttons for which the game's own design has no use.</summary>
public sealed class SpareKindTests
{
    /// <summary>
    /// Must match the ingredient of the recipes in Design, or the sites below couldn't be filled.
    /// </summary>
    private const string Wood = "mur_resourse_primary_wood_1";

    /// <summary>
    /// The string isn't interpolated by C#, so the ${...} parts reach the design loader as they
    /// stand. The loop makes one building per row. A collection row leads to the row with "_2":
    /// "hut" has tier 0 and next tier "hut_2", whose recipe asks for one wood. Rows marked "after"
    /// have tier 1 and no root of their own. A new collection row therefore needs its "_2" row and
    /// its id in the recipes' loop.
    /// </summary>
    private const string Design = """
        {
          "buildings": {
            "${row.id}": {
              "$for": {
                "row": [
                  { "id": "wall", "type": "decoration", "prefab": "buildings/building(controller=WallBuildingController)" },
                  { "id": "pen", "type": "workbench", "prefab": "buildings/building(controller=EnclosureBuildingController)" },
                  { "id": "marked", "type": "collection", "prefab": "fixture_marked_site" },
                  { "id": "hut", "type": "collection", "prefab": "buildings/building(controller=SwampHutBuildingController)" },
                  { "id": "stable", "type": "collection", "prefab": "buildings/building(controller=TransportCollectionBuildingController)" },
                  { "id": "marked_2", "type": "decoration", "after": true, "prefab": "buildings/building" },
                  { "id": "hut_2", "type": "decoration", "after": true, "prefab": "buildings/building" },
                  { "id": "stable_2", "type": "decoration", "after": true, "prefab": "buildings/building" }
                ]
              },
              "type": "${row.type}", "version": "1.0.0", "tier": "${row.after == true ? 1 : 0}",
              "root": { "$if": "row.after != true", "id": "line_${row.id}", "size_x": 2, "size_z": 2, "max_amount": 1 },
              "view": { "name": "builder_title", "prefab": "${row.prefab}", "sprite": "icon/home", "furniture_sounds": "wood" },
              "workbench": "${row.type == 'workbench' ? 'mur_building_workshop_universalworkbench_1' : null}",
              "next_tier_id": "${row.type == 'collection' ? row.id + '_2' : null}",
              "collection": { "$if": "row.type == 'collection'", "upgrade": true, "name": "builder_title" }
            }
          },
          "recipes": {
            "${id}_2": {
              "$for": { "id": ["marked", "hut", "stable"] },
              "type": "Collection", "version": "1.0.0", "ingredients": { "mur_resourse_primary_wood_1": 1 }
            }
          },
          "loot_objects": {
            "brk2_swamp_hut_persistent_chest": {
              "version": "1.0.0", "prefabs": ["locations/loot"], "title_name": "builder_title", "inventory": "mur_inventory_loot_10"
            }
          },
          "shop_v2_transaction_groups": { "small": { "collection_shop_price": 100000 } },
          "shop_v2_common": { "building_furniture_pack_id": "pack_kit_3" }
        }
        """;

    [Fact]
    public void ALocationWithABuilderOfItsOwnHasItsOwnTab()
    {
        // The setting allows the builder away from home, which the raft's tab depends on here.
        using var play = PlaySession.InMidGame(options: new()
        {
            Design = BackroomDesign.Tables,
            Settings = static all => all with { Development = all.Development with { TestBuilderOnAnyLocation = true } },
        }).Travel("fair_to_ring").Pass(1);

        play.Press(Key.B).Pass(1).Picture("raft");
        // Assert.Single also fails when the home's usual tabs show up beside this one.
        Assert.Equal("raft", Assert.Single(play.All<BuilderUiTabController>()).BuilderTabId);
        var chest = play.All<BuildPanelItemController>().First(static card => card.BuildingDescription.Id == "mur_building_storage_chest_1");
        Assert.True(play.Click(chest).Pass(1).Builder.HasDraft);
    }

    [Fact]
    public void SitesShowTheirProgressAndWhatTheyUnlock()
    {
        // The hut and its chest are put into the world before the session starts; the other two
        // sites join the running session.
        using var play = Start(world =>
        {
            world.Home.BuilderWriter.SetBuilding(world.Home.Description.GetBuilderGridPosition(new(6, 0, -10)), 0, world.References.Buildings["hut"]);
            world.Home.CreateLootObject(new LootObjectSettingsProvider
            {
                World = world.World,
                LootObjectDescription = world.References.LootObjects["brk2_swamp_hut_persistent_chest"],
                Position = new Vector3(3, 0, -12),
            });
        });
        var (hut, marked, stable) = (play.All<SwampHutBuildingController>().Single(), Put(play, "marked", 12), Put(play, "stable", -8));
        // The chest exists in the world from the start, yet it must have no controller while the
        // hut is unfinished.
        Assert.Equal((false, "Tape OnMap", true), State());

        foreach (var site in (BuildingController[])[hut, marked, stable])
        {
            // One wood is the whole recipe, so the site is full before it is completed.
            site.Building.Collection!.Set(Wood, 1);
            site.Building.Collection.Complete(notify: true);
        }

        play.Pass(1.5);
        // The same controllers are read again: the chest has appeared, the marked site has swapped
        // its tape and map mark for timber and roof, and the stable can't be used any more.
        Assert.Equal((true, "Timber Roof", false), State());
        Assert.False(Put(play, "wall", -14).CheckUse());

        (bool, string, bool) State() => (
            play.All<LocationChestController>().Exists(chest => chest.UseTargetId.Contains("swamp_hut")),
            string.Join(' ', ((string[])["Timber", "Tape", "Roof", "OnMap"]).Where(part => marked.Owner.Find(part)!.ActiveSelf)),
            stable.CheckUse());
    }

    [Fact]
    public void ThePenWarnsOfAHomeWithAFeederAndNoPets()
    {
        using var play = Start();
        // The feeder has to be there before the pen is put down, as the marker is read at once,
        // with no time passed.
        play.Provide("mur_building_workshop_feeder_1");

        Assert.Equal("@StoppedWorkbenchIcon", Put(play, "pen", 12).MarkerKey);
    }

    [Fact]
    public void TheShopOffersWhatThePlayerCannotAffordAndADeveloperRepairsFromAfar()
    {
        using var play = Start(world => world.SetStoryLevel(27));
        play.ChooseBuilding("mur_building_decor_flagpole_1").ClickCell(play.CellAt(6, -10));
        // The purchase button stands in for the usual one, and clicking it must open a window
        // instead of building.
        Assert.Empty(play.All<OkBuildButton>());
        Assert.NotNull(play.Click(play.All<PurchaseBuildButton>().Single()).Pass(1).TopWindow);

        // The argument runs first: the window is closed and the draft cancelled before the wall is
        // set down.
        var wall = Put(play.Press(Key.Escape).Pass(1).Click(play.All<CancelBuildButton>().Single()), "wall", 12).Building;
        // Has to be on before the wall is clicked, for the repair button to be offered. The player
        // isn't moved to the wall, so the repair happens from where they stand.
        play.Game.TestBreakHomeBuildings = true;
        play.Builder.SetBuildingBroken(wall, broken: true, blast: false, showEffects: false);
        play.ClickCell(play.CellAt(12, -10)).Click(play.All<FixBuildButton>().Single());
        Assert.False(wall.IsBroken);
    }

    /// <summary>
    /// The prepare step changes the world before play begins. FixtureTemplates goes with Design,
    /// which names a fixture as the prefab of "marked".
    /// </summary>
    private static PlaySession Start(Action<TestWorld>? prepare = null) =>
        PlaySession.AtHome(prepare, new PlayOptions { Design = Design, FixtureTemplates = true }).InTheOpen().ClearPlot();

    /// <summary>
    /// Buildings stand in one row at Z -10, so callers choose X values far enough apart. The id is
    /// used as written in Design, with no prefix or tier added.
    /// </summary>
    private static BuildingController Put(PlaySession play, string id, float x) => play.Builder.GetBuildingController(
        play.Battle.Location.BuilderWriter.SetBuilding(play.CellAt(x, -10), 0, play.References.Buildings[id]))!;
}
