using System.Numerics;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a point beside the burning ground that a character stands on. Fails on any other ground.</summary>
public sealed class BrkGetWayOutOfFire : InstantAction
{
    /// <summary>Metres.</summary>
    private const float Step = 2.5f;

    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try()
    {
        if (owner.Unwrap is not { } character)
            return false;
        foreach (var mark in Context.BattleController.Marks)
        {
            if (!mark.IsLasting || mark.GetWayOut(character.Position, character.Radius, reaction: 0) is not { } way)
                continue;
            storeResult.Value = Context.World.Providers.Pathfinding.PointOnNavMesh(character.Position, character.Position + Step * Vector3.Normalize(way));
            return true;
        }

        return false;
    }
}
