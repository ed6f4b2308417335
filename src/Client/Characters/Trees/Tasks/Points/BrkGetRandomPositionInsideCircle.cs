/*
 * Draws a point in a circle around the origin, snaps it if asked, and draws again while avoidZero
 * is set and the result is about zero.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Stores any point around another.</summary>
public sealed class BrkGetRandomPositionInsideCircle : SimpleAction
{
    public SharedVector3 origin = new();
    public SharedFloat radius = new() { Value = 1 };
    public SharedBool avoidZero = new() { Value = true };
    public bool snapToNavMesh;
    public SharedVector3 storeResult = new();

    /// <summary>After so many draws the world's origin has to do.</summary>
    private const int MostDraws = 10;

    protected override void Apply()
    {
        for (var draw = 0; draw < MostDraws; draw++)
        {
            var point = origin.Value + Context.Random.InCircle(radius.Value).ToV3();
            storeResult.Value = snapToNavMesh ? Context.Paths.SnapOnNavMesh(point) : point;
            // Compares the squared length, so points within about 0.003 of zero are drawn again;
            // after the last draw the point stays as it is.
            if (!avoidZero.Value || storeResult.Value.LengthSquared() >= 1e-5f)
                return;
        }
    }
}
