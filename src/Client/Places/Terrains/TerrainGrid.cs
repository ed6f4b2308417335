using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>The chunks of a terrain: the playable ones in the middle, and half of the outer ones on either side.</summary>
/// <param name="ChunkScale">The side of a chunk in metres.</param>
public readonly record struct TerrainGrid(float ChunkScale, int CountX, int CountZ, int OuterX = 0, int OuterZ = 0)
{
    public int Columns => CountX + OuterX;

    public int Rows => CountZ + OuterZ;

    public Vector2 Size => new Vector2(Columns, Rows) * ChunkScale;

    public Vector2 PlayableSize => new Vector2(CountX, CountZ) * ChunkScale;

    public Vector3 CenterOf(int x, int z) => new Vector3(x - Columns / 2f + 0.5f, 0, z - Rows / 2f + 0.5f) * ChunkScale;

    /// <summary>Metres by which a place lies outside the playable chunks; negative within them.</summary>
    public float Beyond(Vector2 place)
    {
        var outside = Vector2.Abs(place) - PlayableSize / 2;
        return Math.Max(outside.X, outside.Y);
    }

    /// <summary>Rings of chunks between one and the border; 0 or less on it.</summary>
    public int RingOf(int x, int z) => Math.Min(Math.Min(x, Columns - 1 - x) - OuterX, Math.Min(z, Rows - 1 - z) - OuterZ);
}
