using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Draws a terrain's height map, mix map and biome mask from the pieces of its layout.</summary>
public sealed class ProceduralTerrainTexture
{
    /// <summary>The share of a hill's radius that is flat.</summary>
    private const float HillTop = 0.4f;

    /// <summary>Metres by which outlines wander at a distortion of 1.</summary>
    private const float Wander = 0.9f;

    /// <summary>The outer chunks climb by so many metres in a metre, so that the valley has sides.</summary>
    private const float OuterSlope = 0.22f;

    private readonly TerrainGrid _grid;
    private readonly int _resolution;
    private readonly LocationTerrainDescription _description;
    private readonly IReadOnlyList<StampShape> _stamps;

    /// <summary>Four noises of about -1 to 1: two fine ones, which bend outlines, and two wide ones.</summary>
    private readonly TerrainMap _noise;

    /// <param name="resolution">Squares along the side of a chunk.</param>
    public ProceduralTerrainTexture(
        TerrainGrid grid, int resolution, LocationTerrainDescription description, TerrainNoise noise, IReadOnlyList<StampShape> stamps)
    {
        (_grid, _resolution, _description, _stamps) = (grid, resolution, description, stamps);
        _noise = NewMap().Fill(place => new Vector4(
            Noise.At(noise.ShiftA + place.ToV3(0) * 0.19f), Noise.At(noise.ShiftB + place.ToV3(0) * 0.19f),
            Noise.Layered(noise.ShiftC + place.ToV3(0) * 0.06f, 2), Noise.Layered(noise.ShiftA + place.ToV3(9) * 0.045f, 2)));
    }

    private delegate void Brush(ref Vector4 point, float distance);

    /// <summary>The index of the highest threshold that a hard level reaches, the first of equal ones.</summary>
    public static int BiomOf(IReadOnlyList<int> distribution, int hardLevel)
    {
        var (biom, best) = (0, 0);
        for (var i = 0; i < distribution.Count; i++)
        {
            if (distribution[i] > best && distribution[i] <= hardLevel)
                (biom, best) = (i, distribution[i]);
        }
        return biom;
    }

    /// <param name="handMade">Heights to draw over, in place of level ground.</param>
    public TerrainMap DrawHeights(TerrainMap? handMade)
    {
        var map = NewMap().Fill(place => new Vector4(
            Math.Max(0, _grid.Beyond(place)) * OuterSlope * (1 + _noise.Nearest(place.ToV3(0)).Z)
            + (handMade?.Sample(place.ToV3(0)).X - Terrain.HeightMapMidValue ?? 0) * _description.TerrainHeight, 0, 0, 0));
        foreach (var shape in _stamps.Where(static shape => shape.Stamp.Relief != StampRelief.None)
            .OrderBy(static shape => shape.Stamp.Relief))
            Shape(map, shape);

        // The blur's size is a share of the map's width. Mines keep their sharp edges.
        if (_description.TerrainHeightMapShaderStack != TerrainHeightMapShaderStack.ForMines)
            map = map.Blurred((int)(_description.TerrainHeightMapBlurSize * map.Columns));
        return map.Fill(place =>
            new Vector4(Terrain.HeightMapMidValue + map.Nearest(place.ToV3(0)).X / _description.TerrainHeight, 0, 0, 1));
    }

    /// <summary>Grass with worn and stony patches, and the paint of the stamps over it.</summary>
    /// <param name="handMade">Takes the place of the grass and its patches.</param>
    public TerrainMap DrawMix(TerrainMap? handMade)
    {
        var map = NewMap().Fill(place =>
        {
            if (handMade is not null)
                return handMade.Sample(place.ToV3(0)) with { W = 0 };

            var noise = _noise.Nearest(place.ToV3(0));
            var worn = Ease((noise.W - 0.3f) * 3);
            return new Vector4(Ease((noise.Z - 0.25f) * 4) * Ease(worn * 3), 1 - 0.56f * worn, 0, 0);
        });
        foreach (var shape in _stamps.Where(static shape => shape.Stamp.Paint != StampPaint.None)
            .OrderBy(static shape => LayerOf(shape.Stamp)))
        {
            var stamp = shape.Stamp;
            var paint = stamp.Paint switch
            {
                StampPaint.Stone => Vector4.UnitX,
                StampPaint.Sand => Vector4.UnitZ,
                StampPaint.Ice => Vector4.UnitW,
                _ => Vector4.Zero,
            };
            Draw(map, shape, stamp.PaintMargin + stamp.PaintFade, _description.TerrainMixMapDistortion, (ref point, distance) =>
                point = Vector4.Lerp(point, paint, Ease(0.5f - (distance - stamp.PaintMargin) / stamp.PaintFade)));
        }
        return map;
    }

    /// <summary>What the stamps add to the tone of the grass. Null where none does.</summary>
    public TerrainMap? DrawTones()
    {
        var shapes = _stamps.Where(static shape => shape.Stamp.Tone != 0).ToList();
        if (shapes.Count == 0)
            return null;
        var map = NewMap();
        foreach (var shape in shapes)
        {
            var stamp = shape.Stamp;
            Draw(map, shape, stamp.PaintMargin + stamp.PaintFade, _description.TerrainMixMapDistortion, (ref point, distance) =>
                point.X = float.Lerp(point.X, stamp.Tone, Ease(0.5f - (distance - stamp.PaintMargin) / stamp.PaintFade)));
        }
        return map;
    }

    /// <summary>Black, red, green and blue for the biomes of the regions.</summary>
    public TerrainMap DrawBioms(Voronoi? voronoi, IReadOnlyList<int> distribution)
    {
        Vector4[] colors = [Vector4.Zero, Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];
        return NewMap().Fill(place => voronoi?.Regions.Find(region => Contains(region.Polygon, place)) is { } region
            ? colors[Math.Min(BiomOf(distribution, region.hardLevel), colors.Length - 1)]
            : Vector4.Zero);
    }

    private static float Ease(float value)
    {
        value = Math.Clamp(value, 0, 1);
        return value * value * (3 - 2 * value);
    }

    /// <summary>Wide ground first, then the roads over it, then the beds of the waters.</summary>
    private static int LayerOf(TerrainStamp stamp) => stamp.Relief != StampRelief.None ? 2 : stamp.Paint == StampPaint.Earth ? 1 : 0;

    private static bool Contains(Vector2[] polygon, Vector2 place)
    {
        var inside = false;
        for (int i = 0, last = polygon.Length - 1; i < polygon.Length; last = i++)
        {
            var (a, b) = (polygon[i], polygon[last]);
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (b.X - a.X) * (place.Y - a.Y) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }

    private TerrainMap NewMap() => new(_grid.Size, _grid.Columns * _resolution + 1, _grid.Rows * _resolution + 1);

    private void Shape(TerrainMap map, StampShape shape)
    {
        var stamp = shape.Stamp;
        var distortion = _description.TerrainHeightMapDistortion;
        if (stamp.Relief == StampRelief.Raise)
        {
            // Things stand on hills at fixed heights, so these keep their outline. Their sides are nearly straight, to stay walkable.
            Draw(map, shape, 0, 0, (ref point, distance) =>
            {
                var share = Math.Clamp(-distance / (shape.Radius * (1 - HillTop)), 0, 1);
                point.X = Math.Max(point.X, shape.Height * float.Lerp(share, Ease(share), 0.4f));
            });
        }
        else if (stamp.Relief == StampRelief.Lower)
        {
            Draw(map, shape, stamp.Bank, distortion, (ref point, distance) =>
            {
                // The outer slopes give way from afar, since the sea runs out between them.
                var outside = distance - stamp.Bank / 2;
                point.X = Math.Min(point.X, outside > 0 ? outside : stamp.Level * Ease(-outside / stamp.Bank));
            });
        }
        else
        {
            Draw(map, shape, stamp.Bank, 0, (ref point, distance) =>
                point.X = Math.Max(point.X, float.Lerp(point.X, stamp.Level, Ease(0.5f - distance / stamp.Bank))));
        }
    }

    /// <param name="margin">Metres outside the outline that the brush still changes.</param>
    private void Draw(TerrainMap map, in StampShape shape, float margin, float distortion, Brush brush)
    {
        var reach = new Vector2(shape.Reach + margin + Wander * distortion);
        var (first, last) = (map.PointOf(shape.Center - reach), map.PointOf(shape.Center + reach));
        for (var row = Math.Max(0, (int)first.Y); row <= Math.Min(map.Rows - 1, last.Y); row++)
        {
            for (var column = Math.Max(0, (int)first.X); column <= Math.Min(map.Columns - 1, last.X); column++)
            {
                var noise = _noise[column, row];
                brush(ref map[column, row], shape.Distance(map.PlaceOf(column, row) + new Vector2(noise.X, noise.Y) * Wander * distortion));
            }
        }
    }
}
