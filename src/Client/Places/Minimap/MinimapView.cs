using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>The part of the ground that the minimap shows: a disc, turned as the game's camera is.</summary>
/// <param name="Center">x and z.</param>
/// <param name="Radius">Metres.</param>
/// <param name="Edge">The radius in units of the interface.</param>
public readonly record struct MinimapView(Vector2 Center, float Radius, float Edge)
{
    /// <summary>Degrees.</summary>
    public const float Yaw = 45;

    private static readonly Matrix3x2 Turn = Matrix3x2.CreateRotation(float.DegreesToRadians(Yaw));
    private static readonly Matrix3x2 TurnBack = Matrix3x2.CreateRotation(float.DegreesToRadians(-Yaw));

    /// <summary>From the minimap's middle.</summary>
    public Vector2 ToMap(Vector2 ground) => Vector2.Transform(ground - Center, Turn) * (Edge / Radius);

    public Vector2 ToGround(Vector2 point) => Center + Vector2.Transform(point * (Radius / Edge), TurnBack);

    /// <summary>Draws a point in until it is so far from the edge.</summary>
    public Vector2 Clamp(Vector2 point, float margin = 0) =>
        point.Length() is var length && length > Edge - margin ? point * ((Edge - margin) / length) : point;
}
