using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>One card of grass, placed from the centre of its chunk.</summary>
/// <param name="Size">Its width and height in metres.</param>
/// <param name="Tone">That of the ground below it.</param>
public readonly record struct GrassInfo(Vector3 Position, Quaternion Rotation, float Size, float Tone, bool IsBorder, int BiomId)
{
    /// <summary>The vertices of one card: its lower two, then its upper two.</summary>
    public const int Corners = 4;
}
