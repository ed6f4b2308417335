using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// The island as flat-shaded triangles in units of the map, grown around the places of the design data: their seasons, the
/// mountains between them, woods, ponds and roads. Triangles stay sharp at any zoom, and need no picture to be painted.
/// </summary>
public sealed class IslandShape
{
    /// <summary>Units of the map along a facet's side.</summary>
    private const float Facet = 58;

    /// <summary>Units of sea around the outermost places.</summary>
    private const float Margin = 1300;

    /// <summary>Units beyond the coast.</summary>
    private const float ShallowsWidth = 130;

    private const float IsleRadius = WorldCoordsDescription.StandardNavigationMapSize * 0.38f;

    /// <summary>Units of sea around an isle's square.</summary>
    private const float StraitWidth = 60;

    private static readonly Color Shallows = Color.Parse("#5aa6b4");
    private static readonly Color Sea = Color.Parse("#3f7f9c");
    private static readonly Color Road = Color.Parse("#8a6a48");

    private static readonly ConditionalWeakTable<References, Task<IslandShape>> Grown = [];

    private readonly List<Place> _places;
    private readonly List<Vector2> _roadDashes = [];
    private readonly List<(Vector2 A, Vector2 B, Vector2 C, Color Color)> _triangles = [];
    private readonly List<Peak> _peaks = [];

    public IslandShape(References references)
    {
        _places = [.. references.GlobalMapLocations.Values.Select(Place.Of).OfType<Place>()];
        var (min, max) = (_places.Select(static place => place.Center).Aggregate(Vector2.Min),
            _places.Select(static place => place.Center).Aggregate(Vector2.Max));
        var side = new Vector2(Math.Max(max.X - min.X, max.Y - min.Y) + 2 * Margin);
        Bounds = new Area((min + max - side) / 2, side);

        var cells = FindCellsNearPlaces();
        cells.ForEach(cell => AddGround(cell.X, cell.Y));
        GroundCount = _triangles.Count;
        _places.ForEach(AddRoads);
        RoadCount = _triangles.Count - GroundCount;
        cells.ForEach(cell => AddScenery(cell.X, cell.Y));
    }

    /// <summary>A square.</summary>
    public Area Bounds { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<(Vector2 A, Vector2 B, Vector2 C, Color Color)> Triangles => _triangles;

    /// <summary>So many triangles, the first ones, are the ground, and what follows lies on it.</summary>
    public int GroundCount { get; }

    /// <summary>So many triangles after those are the roads.</summary>
    public int RoadCount { get; }

    /// <summary>The mountains and trees, for those who build them.</summary>
    public IReadOnlyList<Peak> Peaks => _peaks;

    /// <summary>Grows it on another core, once for the design data; the start asks for it long before the map does.</summary>
    public static Task<IslandShape> GrowAsync(References references) =>
        Grown.GetValue(references, static design => Task.Run(() => new IslandShape(design)));

    /// <summary>Units off the coast; negative on land.</summary>
    public float OffshoreAt(Vector2 at) => Survey(at).Offshore;

    /// <summary>The colour of the grass there; null on beaches and in ponds.</summary>
    public Color? GrassAt(Vector2 at)
    {
        var (place, offshore) = Survey(at);
        return offshore > -55 || IsPond(place, at) ? null : place.Palette.Grass;
    }

    private static float Wave(Vector2 at, float length, float seed) => Noise.Layered(new Vector3(at / length, seed), 2);

    /// <summary>From -1 to 1, and unlike that of the next facet.</summary>
    private static float Grain(Vector2 at, float seed) => Noise.At(new Vector3(at * 0.173f, seed));

    /// <summary>From the top down, so that what stands nearer covers what is behind.</summary>
    private List<(int X, int Y)> FindCellsNearPlaces()
    {
        var count = (int)(Bounds.Size.X / Facet);
        return [.. from y in Enumerable.Range(0, count).Reverse()
            from x in Enumerable.Range(0, count)
            let at = Bounds.Min + new Vector2(x, y) * Facet
            where _places.Exists(place => Vector2.Distance(place.Center, at) < Margin)
            select (x, y)];
    }

    private Vector2 Corner(int x, int y)
    {
        var at = Bounds.Min + new Vector2(x + y % 2 / 2f, y) * Facet;
        return at + new Vector2(Grain(at, 1.5f), Grain(at, 7.5f)) * Facet * 0.4f;
    }

    private void AddGround(int x, int y)
    {
        var (a, b, c, d) = (Corner(x, y), Corner(x + 1, y), Corner(x, y + 1), Corner(x + 1, y + 1));
        AddFacet(a, b, y % 2 == 0 ? c : d);
        AddFacet(y % 2 == 0 ? b : a, d, c);
    }

    private void AddFacet(Vector2 a, Vector2 b, Vector2 c)
    {
        var at = (a + b + c) / 3;
        var (place, offshore) = Survey(at);
        if (offshore > ShallowsWidth)
            return;

        var color = offshore > 0 ? Color.Lerp(Shallows, Sea, offshore / ShallowsWidth)
            : offshore > -55 ? place.Palette.Sand
            : IsPond(place, at) ? Shallows
            : Color.Lerp(place.Palette.Grass, place.Palette.Earth, Math.Clamp(Wave(at, 420, 3.3f) * 1.2f - 0.1f, 0, 0.7f));
        _triangles.Add((a, b, c, color.Shade(Grain(at, 4.5f) * 0.07f)));
    }

    /// <summary>The place that a point belongs to, and how many units it lies off the coast; negative on land.</summary>
    private (Place Place, float Offshore) Survey(Vector2 at)
    {
        var (nearest, outside, intoStrait) = (_places[0], float.MaxValue, float.MinValue);
        var bent = at + new Vector2(Wave(at, 500, 5.1f), Wave(at, 500, 9.7f)) * 150;
        foreach (var place in _places)
        {
            var distance = place.Outside(bent);
            if (place.IsIsle && Vector2.Distance(at, place.Center) - IsleRadius is var offIsle and < ShallowsWidth)
                return (place, offIsle);
            if (place.IsIsle)
                intoStrait = Math.Max(intoStrait, StraitWidth - distance);
            else if (distance < outside)
                (nearest, outside) = (place, distance);
        }

        return (nearest, Math.Max(intoStrait, outside - 290 - Wave(at, 800, 0.4f) * 330));
    }

    private static bool IsPond(Place place, Vector2 at) => place.HasWater && place.Outside(at) < -90 && Wave(at, 380, 12.6f) > 0.36f;

    private void AddRoads(Place from)
    {
        foreach (var to in from.Neighbours.Where(to => to.X > from.Center.X))
        {
            var steps = (int)(Vector2.Distance(from.Center, to) / 22);
            for (var step = 0; step < steps; step += 2)
            {
                var (a, b) = (Bend((float)step / steps), Bend((step + 1.2f) / steps));
                var side = Vector2.Normalize(b - a).Rotate(90) * 6;
                _triangles.Add((a - side, a + side, b + side, Road));
                _triangles.Add((a - side, b + side, b - side, Road));
                _roadDashes.Add(a);
            }

            Vector2 Bend(float share) => Vector2.Lerp(from.Center, to, share) is var at
                ? at + new Vector2(Wave(at, 420, 2.2f), Wave(at, 420, 6.6f)) * 170 * MathF.Sin(share * MathF.PI)
                : default;
        }
    }

    private void AddScenery(int x, int y)
    {
        var at = Corner(x, y);
        var (place, offshore) = Survey(at);
        if (offshore > -110 || IsPond(place, at) || _roadDashes.Exists(dash => Vector2.Distance(dash, at + Vector2.UnitY * 25) < 70))
            return;

        var (palette, size) = (place.Palette, 1 + Grain(at, 2.5f) * 0.45f);
        if (place.Outside(at) > -35 && Wave(at, 600, 8.8f) > -0.12f)
        {
            if ((x % 2, y % 2) == (0, 0) || Grain(at, 3.5f) > 0.3f)
                AddMountain(at, size, palette);
        }
        else if (Wave(at, 330, 14.2f) + Grain(at, 6.5f) * 0.5f > 0.14f)
        {
            AddPeak(at, 0, new Vector2(5, 30) * size, Road.Shade(-0.3f));
            AddPeak(at, 10, new Vector2(22, 54) * size, palette.Leaf.Shade(-0.12f));
        }
    }

    private void AddMountain(Vector2 foot, float size, SeasonPalette palette)
    {
        var shape = new Vector2(78, 108) * size;
        AddPeak(foot, 0, shape, palette.Stone);
        AddPeak(foot, shape.Y * 0.68f, shape * 0.32f, palette.Stone.Shade(0.65f));
    }

    /// <summary>A triangle that is lit from the left.</summary>
    /// <inheritdoc cref="Peak"/>
    private void AddPeak(Vector2 foot, float lift, Vector2 size, Color color)
    {
        _peaks.Add(new Peak(foot, lift, size, color));
        foot += Vector2.UnitY * lift;
        var (top, front) = (foot + Vector2.UnitY * size.Y, foot + new Vector2(0.15f, -0.18f) * size.X);
        _triangles.Add((foot - Vector2.UnitX * size.X, front, top, color));
        _triangles.Add((front, foot + Vector2.UnitX * size.X, top, color.Shade(-0.28f)));
    }

    /// <param name="Lift">Units above the ground at which it begins.</param>
    /// <param name="Size">Half of its width, and its height.</param>
    public readonly record struct Peak(Vector2 Foot, float Lift, Vector2 Size, Color Color);

    private sealed record Place(Vector2 Center, SeasonPalette Palette, bool HasWater, bool IsIsle, List<Vector2> Neighbours)
    {
        public static Place? Of(GlobalMapLocationDescription location)
        {
            if (location is not { Coords: { } coords, Levels: [{ LastVersionLocation: { } level }, ..] })
                return null;

            var season = Enum.Parse<Season>(level.ConstProperties.GetValueOrDefault("season", nameof(Season.Thaw)));
            var neighbours = level.NotedRoutes.Select(static route => route.Location.Coords).OfType<GlobalMapLocationCoordsDescription>();
            return new Place(coords.NavigationMapCenterPosition.AsVector2(), SeasonPalette.Of(season), level is { ForcedWaterEnabled: true, DisableWaterVisual: false },
                level.ConstProperties.ContainsKey("isle"), [.. neighbours.Select(static other => other.NavigationMapCenterPosition.AsVector2())]);
        }

        /// <summary>Units from its square, which stands on a corner; negative within.</summary>
        public float Outside(Vector2 at)
        {
            var away = at - Center;
            var beyond = Vector2.Abs(new Vector2(away.X + away.Y, away.Y - away.X)) * WorldCoordsDescription.StandardRotationMetryValue
                - new Vector2(WorldCoordsDescription.StandardNavigationMapSize / 2);
            return Vector2.Max(beyond, Vector2.Zero).Length() + Math.Min(Math.Max(beyond.X, beyond.Y), 0);
        }
    }
}
