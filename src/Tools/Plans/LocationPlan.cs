/*
 * Generates a location twice from the same seed and paints both results into one texture. Generate
 * makes the two runs, and the constructor paints them from the bottom up: ground, footprints by
 * layer, rings, region lines, then the shade over what can't be reached. Fill and Ring both end in
 * Paint, which blends a colour into the pixels that a test accepts. Later paint covers or tints
 * earlier paint, so the order of these steps decides what can be seen.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;

namespace Murvel.Tools.Plans;

/// <summary>A generated location from above, north up: its regions, water, roads and the footprint of every object.</summary>
internal sealed class LocationPlan
{
    private static readonly Color RegionLine = new(0, 0, 0, 0.25f);
    private static readonly Color OutOfReach = new(0, 0, 0.1f, 0.3f);

    private readonly SimpleGrid _pixels;

    private LocationPlan(LocationGenContext layout, IEnumerable<ItemGenResult> live, Color ground, int pixelsPerMetre)
    {
        Layout = layout;
        var chunks = layout.LocationInfo.ChunksGrid;
        // A cell is one pixel: at 6 pixels per metre, a side of 100 metres becomes 600 pixels.
        _pixels = new SimpleGrid(1f / pixelsPerMetre, (int)chunks.Size3.X * pixelsPerMetre, (int)chunks.Size3.Z * pixelsPerMetre);
        Picture = new Texture(_pixels.SizeX, _pixels.SizeY) { Mipmaps = true };
        // The bounds may lie beyond the grid, since Paint clamps them. The opaque ground replaces
        // what the new texture held, so it must come first.
        Paint(-chunks.Size3, chunks.Size3, ground, (_, _) => true);

        // Points of interest get no footprint.
        var items = layout.Result.ItemsList.FindAll(item => item.GenItem.ItemType != ItemType.PointOfInterest);
        // The sort is stable: within a layer, items keep the order of the generated list.
        foreach (var item in items.OrderBy(item => PlanPalette.Layer(item.GenItem)))
            Fill(GroundMap.FootprintOf(item), PlanPalette.Of(item.GenItem));
        foreach (var item in live)
            Ring(item);
        foreach (var edge in layout.Voronoi?.Edges ?? [])
        {
            // A region line is a thin box, as long as the edge and 0.3 wide, laid on its centre
            // and turned along it. Without a Voronoi diagram there are none.
            var turn = Euler.Yaw(GeometryFunctions.YawAlong(edge.p1.p - edge.p0.p));
            Fill(new Footprint(new Vector3(edge.Magnitude, 1, 0.3f), edge.Center.ToV3(), turn, isSphere: false), RegionLine);
        }

        // A location without an entrance slot gets no shade, as there is nowhere to walk from.
        if (items.Find(item => item.GenItem.ItemType == ItemType.EntranceSlot) is { } entrance)
        {
            var area = new GroundMap(layout.Result, chunks).Walk(entrance.Postion, clearing: true, building: true);
            Paint(-chunks.Size3, chunks.Size3, OutOfReach, (x, z) => !area.Contains(new Vector3(x, 0, z)));
        }
    }

    /// <summary>The normal run, before it is cleaned.</summary>
    public LocationGenContext Layout { get; }

    public Texture Picture { get; }

    public static LocationPlan Generate(LocationDescription location, References references, int seed, int pixelsPerMetre)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(seed);
        conditions.SetLocationConstProperties(location.ConstProperties);
        // A location without difficulties passes null.
        conditions.SetDifficultyConstProperties(location.Difficulties.FirstOrDefault()?.ConstProperties);
        conditions.SetGeneratePlacers(generatePlacers: false, additionalNormalGeneration: true);
        var layout = location.Generate(conditions, references, forTools: true);

        // The second run starts from a copy, which keeps the seed and constants, and swaps both
        // flags. Only its items are used, for the rings; the layout stays that of the first run.
        conditions = new GenConditionValues(conditions);
        conditions.SetGeneratePlacers(generatePlacers: true, additionalNormalGeneration: false);
        var live = location.Generate(conditions, references, forTools: true).Result.ItemsList;
        return new LocationPlan(layout, live, PlanPalette.Ground(location.LocationTier), pixelsPerMetre);
    }

    private void Fill(Footprint footprint, Color color) => Paint(footprint.Min, footprint.Max, color, footprint.Contains);

    private void Ring(ItemGenResult item)
    {
        // The ring is what the outline holds beyond the same footprint with a margin of -0.35,
        // about two pixels wide at 6 pixels per metre.
        var (outer, inner) = (GroundMap.FootprintOf(item), GroundMap.FootprintOf(item, -0.35f));
        Paint(outer.Min, outer.Max, PlanPalette.Of(item.GenItem), (x, z) => outer.Contains(x, z) && !inner.Contains(x, z));
    }

    private void Paint(Vector3 min, Vector3 max, Color color, Func<float, float, bool> covers)
    {
        // Both corners are inclusive. Grid Y runs along world Z.
        var (first, last) = (_pixels.World2Grid(min, isClamped: true), _pixels.World2Grid(max, isClamped: true));
        for (var y = first.Y; y <= last.Y; y++)
            for (var x = first.X; x <= last.X; x++)
            {
                // Alpha is the weight of the blend, and the target is made opaque so that the
                // picture stays so. RegionLine, black at 0.25, turns a channel of 0.8 into 0.6.
                if (covers(_pixels.CenterX(x), _pixels.CenterZ(y)))
                    Picture[x, y] = Color.Lerp(Picture[x, y], color.WithAlpha(1), color.A);
            }
    }
}
