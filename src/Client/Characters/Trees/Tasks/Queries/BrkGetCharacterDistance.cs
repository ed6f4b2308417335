/*
 * Needs both characters: if either is missing it fails before writing, so storeResult keeps its
 * earlier value. Otherwise the first measures its distance to the second.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the distance between two characters.</summary>
public sealed class BrkGetCharacterDistance : InstantAction
{
    public SharedBrkCharacterModelVariable first = new();
    public SharedBrkCharacterModelVariable second = new();
    public SharedFloat storeResult = new();

    protected override bool Try()
    {
        if (first.Unwrap is not { } one || second.Unwrap is not { } other)
            return false;
        storeResult.Value = one.DistanceTo(other);
        return true;
    }
}
