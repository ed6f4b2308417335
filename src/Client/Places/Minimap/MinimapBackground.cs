/*
 * Bake gathers terrain, water, walkable ground and decor in the constructor, then leaves Paint to
 * run in the background on what was gathered. Paint first marks the walkable pixels, then colours
 * the ground, then lays the decor's triangles over it. The passes share a height for each pixel,
 * which works as a depth buffer: a triangle shows only where it is higher than what is already
 * there. Ground and decor go through the same ToPixel scale, so they line up.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Places;

/// <summary>
/// Paints a location from straight above: ground, water and decor in their own colours. The processor does it, once a scene, so
/// the picture is the same by day and by night and with any quality.
/// </summary>
public sealed class MinimapBackground
{
    /// <summary>Pixels along the longer side.</summary>
    private const int Resolution = 640;

    /// <summary>Metres beyond the playable ground that are painted too; the picture fades out over them.</summary>
    private const float Border = 10;

    /// <summary>By how much ground is darker on which nobody can walk.</summary>
    private const float UnwalkableShade = -0.2f;

    private static readonly Vector3 ToLight = Vector3.Normalize(new Vector3(-0.2f, 0.8f, 0.55f));
    private static readonly PropertyId[] GroundColors = ["_GroundColor0", "_GroundColor1", "_GroundColor2", "_GroundColor3"];
    private static readonly Color Ice = new(0.62f, 0.82f, 0.93f);

    private readonly BaseTerrain _ground;
    /// <summary>
    /// A palette for each terrain material, with a colour for each ground layer. Empty if the
    /// ground isn't a Terrain, which is then painted grey.
    /// </summary>
    private readonly List<Color[]> _palettes;
    /// <summary>
    /// Null while the location's water is switched off; then neither colour nor height takes
    /// account of it.
    /// </summary>
    private readonly Color? _water;
    private readonly float _waterPlane;
    private readonly Color _beyond;
    private readonly List<(Mesh Mesh, Matrix World, Color Tint)> _decor = [];
    private readonly (Vector3[] Corners, int[] Indices) _walkable;
    /// <summary>
    /// Metres, border included. Playable ground of 200 by 100 gives 220 by 120, about 2.91 pixels
    /// to a metre and a picture of 640 by 349.
    /// </summary>
    private readonly Vector2 _size;

    /// <summary>Pixels to a metre.</summary>
    private readonly float _scale;

    private Texture _texture = null!;
    /// <summary>
    /// The height of what each pixel shows so far, row by row.
    /// </summary>
    private float[] _heights = [];
    private bool[] _isWalkable = [];

    /// <summary>Takes from the scene all that the painting needs, which then can't be disturbed by the game.</summary>
    private MinimapBackground(NewLocationController location, MiniMapBakeConfig? config)
    {
        (_ground, _waterPlane, _size) = (location.LocationTerrain, location.WaterPlane, SizeOf(location));
        _walkable = location.Stage.Navigation.Triangulate();
        _beyond = config?.BgColor ?? Color.Clear;
        _scale = Resolution / Math.Max(_size.X, _size.Y);
        _palettes = (_ground as Terrain)?.Materials.Select(material => Array.ConvertAll(GroundColors, material.GetColor)).ToList() ?? [];
        _water = location.LocationContainer.WaterPlane.ActiveSelf ? location.LocationContainer.WaterRenderer.Material?.Color : null;
        foreach (var renderer in location.ControllersOfType<LocationDecorController>().SelectMany(decor => decor.Owner.Down<MeshRenderer>()))
        {
            if (renderer.Mesh is { } mesh && MiniMapBakeObject.IsBaked(renderer))
                _decor.Add((mesh, renderer.Transform.World, TintOf(renderer.Material, config)));
        }
    }

    /// <summary>Metres along x and z that the picture covers, around the origin.</summary>
    public static Vector2 SizeOf(NewLocationController location) => location.LocationTerrain.Grid.PlayableSize + new Vector2(2 * Border);

    /// <summary>Returns at once: the picture is painted on other cores.</summary>
    public static Texture Bake(NewLocationController location, MiniMapBakeConfig? config = null)
    {
        var picture = new MinimapBackground(location, config);
        var pixels = Vector2.Round(picture._size * picture._scale);
        return new Texture((int)pixels.X, (int)pixels.Y) { IsFinal = true }.PaintInBackground(picture.Paint);
    }

    /// <summary>
    /// The override's colour wins over the material's own; with no material at all it is white.
    /// </summary>
    private static Color TintOf(Material? material, MiniMapBakeConfig? config) =>
        (config?.FindMaterialOverride(material, out var other) == true ? other : material)?.Color ?? Color.White;

    /// <summary>
    /// Brightness runs from 0.55 for a face turned away from the light to 1.1 for one turned
    /// straight to it.
    /// </summary>
    private static Color Lit(Color color, Vector3 normal) =>
        (0.55f + 0.55f * Math.Max(0, Vector3.Dot(normal, ToLight))) is var light ? color * new Color(light, light, light) : color;

    /// <summary>
    /// Sharpens a soft blend into a narrow edge: 0.4 gives 0, 0.45 gives 0.2, 0.5 gives 0.5 and 0.6
    /// gives 1.
    /// </summary>
    private static float Covers(float share) => Math.Clamp((share - 0.5f) * 6 + 0.5f, 0, 1);

    private void Paint(Texture texture)
    {
        (_texture, _heights) = (texture, new float[texture.Width * texture.Height]);
        // The order matters: the ground reads the walkable marks, and the meshes are tested
        // against the heights that the ground leaves.
        MarkWalkable();
        PaintGround();
        foreach (var (mesh, world, tint) in _decor)
            PaintMesh(mesh, world, tint);
    }

    private void MarkWalkable()
    {
        _isWalkable = new bool[_heights.Length];
        // Two triangles make a rectangle along the axes, of which these are opposite corners.
        for (var i = 0; i < _walkable.Indices.Length; i += 6)
        {
            // This one must be the lower corner on both axes, or the rows would be empty or the
            // range below would throw. Parts outside the picture are clamped away.
            var from = ToPixel(_walkable.Corners[_walkable.Indices[i]]);
            var to = ToPixel(_walkable.Corners[_walkable.Indices[i + 5]]);
            for (var y = Math.Max((int)from.Y, 0); y < Math.Min(to.Y, _texture.Height); y++)
                _isWalkable.AsSpan(y * _texture.Width, _texture.Width)[Math.Clamp((int)from.X, 0, _texture.Width)..Math.Clamp((int)MathF.Ceiling(to.X), 0, _texture.Width)].Fill(true);
        }
    }

    /// <summary>
    /// The world's origin lands in the middle of the picture, and z runs along its y.
    /// </summary>
    private Vector2 ToPixel(Vector3 place) => (place.xz() + _size / 2) * _scale;

    private void PaintGround()
    {
        // A row writes only its own pixels, so rows can be painted side by side without locks.
        Parallel.For(0, _texture.Height, y =>
        {
            for (var x = 0; x < _texture.Width; x++)
            {
                // The reverse of ToPixel, taken at the pixel's centre.
                var place = _ground.SampleTerrain3((new Vector2(x + 0.5f, y + 0.5f) / _scale - _size / 2).ToV3(0));
                var color = _ground is Terrain terrain && _palettes.Count > 0
                    ? Mix(_palettes[Math.Min(terrain.SampleBiomTexture(place), _palettes.Count - 1)], terrain.GetVertexColor(place), terrain.ToneAt(place))
                    : new Color(0.5f, 0.5f, 0.5f);
                color = Lit(color, _ground.NormalAt(place));
                if (!_isWalkable[y * _texture.Width + x])
                    color = color.Shade(UnwalkableShade);
                // Shallow water lets the ground through: 0.2 below the surface gives 70 percent
                // water colour, 0.5 and deeper gives all of it.
                if (_water is { } blue && _waterPlane - place.Y is > 0 and var depth)
                    color = Color.Lerp(color, blue, Math.Min(1, 0.5f + depth));
                // Water counts as the surface, so decor beneath it stays hidden.
                _heights[y * _texture.Width + x] = _water is null ? place.Y : Math.Max(place.Y, _waterPlane);
                // Full on playable ground, half at 4.5 metres beyond it, and gone from 9 metres
                // on, so the last metre of the border is wholly faded.
                var share = Math.Clamp(1 - _ground.Grid.Beyond(place.xz()) / (Border - 1), 0, 1);
                _texture[x, y] = _beyond.A > 0 ? Color.Lerp(_beyond, color, share) : color.WithAlpha(share);
            }
        });
    }

    /// <summary>The layers lie over each other as they do on the terrain.</summary>
    private static Color Mix(Color[] palette, Vector4 blend, float tone)
    {
        // The tone shifts grass towards red: at 1, red rises by 15 percent and blue drops by 4.
        var grass = palette[0] * new Color(1 + 0.15f * tone, 1, 1 - 0.04f * tone);
        var bare = Color.Lerp(Color.Lerp(palette[1], palette[2], Covers(blend.X)), palette[3], Covers(blend.Z));
        return Color.Lerp(Color.Lerp(bare, grass, Covers(blend.Y)), Ice, Covers(blend.W));
    }

    private void PaintMesh(Mesh mesh, Matrix world, Color tint)
    {
        var (vertices, indices) = (mesh.Vertices, mesh.Indices);
        for (var i = 0; i < indices.Length; i += 3)
        {
            ref var first = ref vertices[indices[i]];
            // The first corner speaks for the whole triangle, in normal and in colour. Faces that
            // don't point upwards are skipped, as they can't be seen from above.
            var normal = Vector3.Normalize(world.Direction(first.Normal));
            if (normal.Y > 0)
            {
                Fill(Project(first), Project(vertices[indices[i + 1]]), Project(vertices[indices[i + 2]]),
                    Lit(Color.FromPacked(first.Color) * tint, normal).Shade(-0.14f));
            }
        }

        // x and y in pixels, z the height.
        Vector3 Project(in Vertex vertex) => world.Point(vertex.Position) is var at ? new(ToPixel(at), at.Y) : default;
    }

    /// <summary>
    /// Finds each pixel's shares of b and c from signed areas, so either winding works. A triangle
    /// without area divides by zero, fails the test below and paints nothing.
    /// </summary>
    private void Fill(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        // Only pixels whose centres lie within the bounds are visited: from 3.2 to 5.6 that is 3
        // to 5.
        for (var y = Math.Max((int)MathF.Round(low.Y), 0); y < Math.Min(high.Y - 0.5f, _texture.Height); y++)
        {
            for (var x = Math.Max((int)MathF.Round(low.X), 0); x < Math.Min(high.X - 0.5f, _texture.Width); x++)
            {
                var (dx, dy) = (x + 0.5f - a.X, y + 0.5f - a.Y);
                var toB = (dx * (c.Y - a.Y) - dy * (c.X - a.X)) / area;
                var toC = (dy * (b.X - a.X) - dx * (b.Y - a.Y)) / area;
                var height = a.Z + (b.Z - a.Z) * toB + (c.Z - a.Z) * toC;
                // At equal height the earlier paint stays. The pixel keeps its alpha, so decor
                // over the border fades with the ground when there is no background colour.
                if (toB >= 0 && toC >= 0 && toB + toC <= 1 && height > _heights[y * _texture.Width + x])
                    (_heights[y * _texture.Width + x], _texture[x, y]) = (height, color.WithAlpha(_texture[x, y].A));
            }
        }
    }
}
