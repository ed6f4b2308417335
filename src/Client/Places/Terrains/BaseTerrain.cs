using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The ground of a location as the scene asks about it. This one is level everywhere; it holds and scrolls the chunks.</summary>
public class BaseTerrain(Transform root, TerrainGrid grid)
{
    private const float SameSpeed = 1e-10f;

    private Vector3 _targetSpeed;
    private Vector3 _startSpeed;
    private float _lerpTime;
    private float _timer;
    private Curve? _lerpCurve;

    public TerrainGrid Grid => grid;

    /// <summary>By column and row, the outer ones included; empty until they are generated.</summary>
    public LocationChunk[,] Chunks { get; set; } = new LocationChunk[0, 0];

    public bool ScrollEnabled { get; set; }

    /// <summary>Metres a second.</summary>
    public Vector3 ScrollSpeed { get; private set; }

    public virtual Texture? HeightMap => null;

    /// <summary>Metres for the whole range of the height map, and the height of its 0.</summary>
    public virtual Vector4 HeightMapData => default;

    /// <summary>Scale and offset from x and z to the height map's coordinates.</summary>
    public virtual Vector4 HeightMapST => Vector4.One;

    private PropertyTable Globals => root.Owner.Stage.Rendering.Globals;

    /// <summary>The height of the ground at a position's x and z.</summary>
    public virtual float SampleTerrain1(Vector3 position) => 0;

    /// <summary>The point of the ground above or below a position.</summary>
    public Vector3 SampleTerrain3(Vector3 position) => position with { Y = SampleTerrain1(position) };

    /// <summary>From the heights so many metres away on all sides, so that neighbouring chunks are shaded without a seam.</summary>
    public Vector3 NormalAt(Vector3 position, float step = 1) => Vector3.Normalize(new Vector3(
        SampleTerrain1(position - Vector3.UnitX * step) - SampleTerrain1(position + Vector3.UnitX * step),
        2 * step,
        SampleTerrain1(position - Vector3.UnitZ * step) - SampleTerrain1(position + Vector3.UnitZ * step)));

    /// <summary>The weights of the layers of ground: grass, earth, stone.</summary>
    public virtual Vector4 SampleMixMap(Vector3 position) => Vector4.UnitX;

    public virtual int SampleBiomTexture(Vector3 position) => 0;

    public virtual Vector4 SampleStepFxMap(Vector3 position) => default;

    /// <summary>Sinks the grass of a rectangle of x and z out of sight, or raises it again.</summary>
    public virtual void FlexGrass(Area zone, bool flex)
    {
    }

    /// <summary>The playable chunk under a world x and z.</summary>
    public LocationChunk? GetChunk(Vector2 groundPosition)
    {
        var index = Vector2.Round(groundPosition / grid.ChunkScale + new Vector2(grid.Columns - 1, grid.Rows - 1) / 2);
        var (x, z) = ((int)index.X, (int)index.Y);
        var exists = x >= 0 && z >= 0 && x < Chunks.GetLength(0) && z < Chunks.GetLength(1);
        return exists && grid.Beyond(grid.CenterOf(x, z).xz()) <= 0 ? Chunks[x, z] : null;
    }

    public void SetTerrainScrollSpeed(Vector3 speed)
    {
        ScrollSpeed = _targetSpeed = speed;
        Globals.Set(ShaderProperties.TerrainScrollId, new Vector4(speed, 0));
    }

    /// <summary>Changes the speed over so many seconds; the curve is read backwards when it speeds up.</summary>
    public void SetTerrainScrollSpeed(Vector3 speed, float time, Curve curve) =>
        (_lerpCurve, _targetSpeed, _startSpeed, _lerpTime, _timer) = (curve, speed, ScrollSpeed, time, 0);

    public void Tick(float deltaTime)
    {
        if (_lerpCurve is not null && Vector3.DistanceSquared(ScrollSpeed, _targetSpeed) >= SameSpeed)
            Ramp(_lerpCurve, deltaTime);
        Globals.Set(ShaderProperties.TerrainWorldToUvMatrix, Matrix.Place(root.Position, Quaternion.Inverse(root.Rotation), Vector3.One));
        Globals.Set(ShaderProperties.TerrainScrollId, new Vector4(ScrollSpeed, 0));
        if (!ScrollEnabled || ScrollSpeed == Vector3.Zero)
            return;
        foreach (var chunk in Chunks)
            Scroll(chunk, ScrollSpeed * deltaTime);
    }

    public virtual void Dispose()
    {
        foreach (var chunk in Chunks)
            chunk.Dispose();
        Chunks = new LocationChunk[0, 0];
    }

    private static float Wrap(float place, float size) => place > size / 2 ? place - size : place < -size / 2 ? place + size : place;

    private void Ramp(Curve curve, float deltaTime)
    {
        _timer += deltaTime;
        var share = _timer / _lerpTime;
        ScrollSpeed = _timer >= _lerpTime
            ? _targetSpeed
            : Vector3.Lerp(_startSpeed, _targetSpeed, share) * curve.At(_startSpeed.Length() >= _targetSpeed.Length() ? share : 1 - share);
    }

    private void Scroll(LocationChunk chunk, Vector3 step)
    {
        var moved = chunk.Transform.LocalPosition + step;
        var wrapped = new Vector3(Wrap(moved.X, grid.Size.X), moved.Y, Wrap(moved.Z, grid.Size.Y));
        if (wrapped != moved)
            chunk.DetachCharacters();
        chunk.Transform.LocalPosition = wrapped;
    }
}
