/*
 * Checks what loading makes of a location's content: the grids worked out from its chunks, the
 * format told from its keys, the problems that the checker reports, and the damage of a cold zone.
 * The content is given as JSON, and no world is started.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Places.ProvingGround;

namespace Murvel.Model.Tests.Places;

public class LocationDescriptionTests
{
    [Fact]
    public void GridsFollowFromTheChunks()
    {
        var history = TestContent.Load(Design()).LocationsHistories[Id];
        var location = history.Locations[2];
        Assert.Same(location, history.LastVersionLocation);
        var builder = location.BuilderGridSpaceTransform;
        // The builder grid spans 96 by 66 units in cells of 2, and ends 2 units inside the border,
        // whose half size is 50 by 35.
        Assert.Equal(
            (48, 33, new Vector2(-48, -33), new Vector2(48, 33)), (builder.GridSizeX, builder.GridSizeY, builder.Min, builder.Max));
        Assert.Equal((100, 70), (location.ObjectsGrid.SizeX, location.ObjectsGrid.SizeY));
        Assert.Equal((new Vector3(0, 5, 0), new Vector3(50, 5, 35)), location.BorderBounds);
        Assert.Equal(new Vector2(-30000, -30001), location.BuilderGridSpaceTransformWorld.Min);
        Assert.Equal(new Vector2(-110, -95), location.ChunksGridSpaceTransform.Min);
    }

    /// <summary>
    /// The version number counts only beside gen_root_item: without a number that key means 1,
    /// generation_layers gives 0 whatever the number says, and neither key gives -1.
    /// </summary>
    [Theory]
    [InlineData("""{ "generation_layers": [], "format_version": 7 }""", 0)]
    [InlineData("""{ "gen_root_item": {} }""", 1)]
    [InlineData("""{ "gen_root_item": {}, "format_version": 7 }""", 7)]
    [InlineData("{}", -1)]
    public void FormatIsToldFromTheKeys(string node, int format) =>
        Assert.Equal(format, LocationDescription.GetFormatVersion(JSONUtil.ReadJsonUnwrap(node)));

    /// <summary>
    /// The first row is a manager that shares with itself; "a &gt; a" is the cycle as the message
    /// spells it.
    /// </summary>
    [Theory]
    [InlineData("""{ "placer_managers": { "a": { "shared_placer_manager_id": "a" } } }""", "a > a")]
    [InlineData("""{ "navigation_map_routes": { "home_to_field": { "level": 4 } } }""", "is no level of")]
    [InlineData("""{ "invasion": { "fury_buckets": [] } }""", "needs at least one bucket")]
    public void CheckerTellsBadContent(string design, string message) =>
        Assert.Contains(TestContent.Check(design), problem => problem.ToString().Contains(message, StringComparison.Ordinal));

    [Fact]
    public void ZoneDamageNeverFallsBelowZero()
    {
        var zones = TestContent.Load("""
            {
              "zone_triggers": {
                "chill": { "type": "composite", "handlers": [{ "type": "cold", "cold_damage_base": 10, "cold_damage_per_level": -3 }] },
              },
            }
            """).ZoneTriggerDescriptions;
        var cold = Assert.IsType<ColdZoneTriggerDescription>(Assert.Single(zones.Get<CompositeZoneTriggerDescription>("chill").Handlers));
        // Level 2 gives 10 - 2 * 3 = 4, and level 5 would give -5, which is cut to 0. The handler
        // bears the id of its composite.
        Assert.Equal(("chill", 4, 0), (cold.Id, cold.GetDamage(2), cold.GetDamage(5)));
    }
}
