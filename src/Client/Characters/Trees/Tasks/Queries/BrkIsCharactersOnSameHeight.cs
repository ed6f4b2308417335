using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how much higher the second character stands, and fails if that is too much either way.</summary>
public sealed class BrkIsCharactersOnSameHeight : InstantAction
{
    public SharedBrkCharacterModelVariable character1 = new();
    public SharedBrkCharacterModelVariable character2 = new();
    public SharedFloat maxDistance = new();
    public SharedFloat storeResult = new();

    protected override bool Try() =>
        character1.Unwrap is { } one && character2.Unwrap is { } other
        && Math.Abs(storeResult.Value = other.Position.Y - one.Position.Y) <= maxDistance.Value;
}
