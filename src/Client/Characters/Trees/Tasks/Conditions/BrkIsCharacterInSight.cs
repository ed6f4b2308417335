using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character is in a cone ahead of the tree's own.</summary>
public sealed class BrkIsCharacterInSight : BrkConditional
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedFloat radius = new();
    public SharedFloat angle = new();

    protected override bool Holds() =>
        Context.Self is { } self && character.Unwrap is { } other
        && self.HasInViewCone(other.Position, self.AdjustDetectionRadius(radius.Value), angle.Value);
}
