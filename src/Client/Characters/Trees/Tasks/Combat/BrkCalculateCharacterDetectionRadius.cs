/*
 * Scales the owner's view range by the modifier, then lets the target adjust it, as Detects does
 * without a modifier.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores from how far the owner would notice the target.</summary>
public sealed class BrkCalculateCharacterDetectionRadius : OwnerAttempt
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedFloat viewRangeModifier = new() { Value = 1 };
    public SharedFloat adjustedRadius = new();

    protected override bool Try(CharacterModel character)
    {
        if (target.Unwrap is not { } other)
            return false;
        // With a view range of 10 and a modifier of 1.5, the target adjusts 15.
        adjustedRadius.Value = other.AdjustDetectionRadius(character.ViewRange * viewRangeModifier.Value);
        return true;
    }
}
