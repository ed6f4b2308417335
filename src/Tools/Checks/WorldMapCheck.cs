/*
 * Compares the points in the world map's scene with the ids of the design data, in both
 * directions, and yields a problem for each mismatch. The wagon is the exception: it needs a point
 * but no entry in the design data. Line numbers in the problems come from the XML, so the scene
 * has to be loaded with line information.
 */
using System.Xml;
using System.Xml.Linq;
using Murvel.Client.Places;
using Murvel.Shared.Checks;

namespace Murvel.Tools.Checks;

/// <summary>Each place of the design data has a point in the scene of the world map, and each point a place.</summary>
public static class WorldMapCheck
{
    public const string SceneFile = "scenes/global_map.xml";
    private const string PointTemplate = "worldmap/Point";

    /// <param name="places">The ids of the design data.</param>
    public static IEnumerable<ContentProblem> Check(XDocument scene, IReadOnlyCollection<string> places)
    {
        // Points are grouped by place, so twins share a group; one without the attribute lands
        // under the empty key and is reported as having no place.
        var points = scene.Descendants("Use").Where(static use => (string?)use.Attribute("template") == PointTemplate)
            .ToLookup(static use => (string?)use.Attribute("place") ?? "");
        foreach (var point in points)
        {
            if (point.Key != GlobalMapLocationPointsContainer.Wagon && !places.Contains(point.Key))
                yield return new ContentProblem(PlaceOf(point.First()), $"the point '{point.Key}' has no place in global_map_locations");
            foreach (var twin in point.Skip(1))
                yield return new ContentProblem(PlaceOf(twin), $"there is a point '{point.Key}' already");
        }

        // A missing point has no line of its own, so the parent of the first point stands in for
        // it, or the root if there are no points.
        var container = points.SelectMany(static point => point).FirstOrDefault()?.Parent ?? scene.Root!;
        foreach (var missing in places.Append(GlobalMapLocationPointsContainer.Wagon).Where(place => !points.Contains(place)))
            yield return new ContentProblem(PlaceOf(container), $"the world map has no point for '{missing}'");
    }

    private static Place PlaceOf(IXmlLineInfo element) => new("content/" + SceneFile, element.LineNumber, element.LinePosition);
}
