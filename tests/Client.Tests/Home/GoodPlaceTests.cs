/*
 * Checks the building places listed in a design file against a real home whose nexus has been
 * raised to the tier under test. Places are tried in the file's order, and each building set down
 * stays for those after it. Faults are gathered instead of thrown, so the pictures are taken and
 * the final assertion shows all of them together.
 */
using System.Globalization;
using System.Xml.Linq;
using Murvel.Model.Home;

namespace Murvel.Client.Tests.Home;

public sealed class GoodPlaceTests
{
    private const string Nexus = "mur_building_funcitonal_nexus_5";

    /// <summary>
    /// Of the first chapter's buildings, each has its own place on the ground that the nexus opens by then. Large ones have two free cells
    /// between them, and one to what the home's design puts there.
    /// </summary>
    [Fact]
    public void TheFirstChaptersBuildingsAreOfferedARoomyYard()
    {
        using var play = PlaySession.AtHome(static world =>
        {
            world.SetStoryLevel(19);
            world.Home.BuilderWriter.ReplaceBuilding(world.Home.Buildings.Get<NexusBuildingModel>().Single(), world.References.Buildings[Nexus]);
        }).ClearPlot();
        var home = play.Battle.Location;
        // Gap is the number of free cells a large newcomer must keep from this entry: 1 for what
        // the home already has. The list is a copy, so buildings set below enter it just through
        // Add.
        var taken = home.Buildings.Values.Select(building => (building.Description.Id, Gap: 1, Area: BuilderGridRect.Footprint(building, home.Description)))
            .ToList();
        var faults = new List<string>();
        var places = XDocument.Load(Path.Combine(TestContent.Folder, "design/characters/trees/tutorial/_good_places.xml")).Descendants("Use").ToList();
        foreach (var use in places.Where(static use => use.Attribute("site") is not null))
        {
            // The attribute holds three numbers, of which the first and third are the ground
            // position. The invariant culture keeps the decimal point working on any machine.
            var at = use.Attribute("at")!.Value.Split(' ').Select(static part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
            var building = play.References.Buildings[use.Attribute("site")!.Value];
            var area = BuilderGridRect.Footprint(building, play.CellAt(at[0], at[2]), 0);
            // A strip one cell wide doesn't count as large: it may touch its neighbours, but not
            // overlap them.
            var isLarge = area.SizeX > 1 && area.SizeZ > 1;
            if (home.Builder.Grid.BattleApi.CheckBuildingIsBlocked(building, area.Position, 0) != CheckBuilding.Ok)
                faults.Add($"{building.Id} can't stand on its place.");
            // Against an earlier large building the area grows by 2, so a single free cell between
            // them is a fault. AddRange finishes before the building joins the list, which keeps
            // it from being compared with itself.
            faults.AddRange(taken.Where(other => other.Area.Overlaps(area.Grow(isLarge ? other.Gap : 0)))
                .Select(other => $"{building.Id} is too close to {other.Id}."));
            taken.Add((building.Id, isLarge ? 2 : 0, area));
            // Follows a site's tiers to the finished building, so that the pictures show the yard
            // as built.
            while (building is ConstructionBuildingDescription or CollectionBuildingDescription && building.NextTier is { } next)
                building = next;
            // A place that clashes has its fault noted above and is left empty here.
            if (home.Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, area))
                home.BuilderWriter.SetBuilding(area.Position, 0, building, onInit: true);
        }

        play.Battle.CameraSystemController.CameraDistance = 62;
        play.Pass(3).Picture("yard");
        play.PutAt(new(10, 0, 8)).Pass(2).Picture("yard north");
        play.PutAt(new(14, 0, -8)).Pass(2).Picture("yard east");
        play.PutAt(new(-1, 0, -5)).Pass(1);
        play.Battle.CameraSystemController.CameraDistance = 25;
        play.Pass(2).Picture("yard near");
        Assert.NotEmpty(places);
        Assert.Empty(faults);
    }
}
