using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how far and how wide a character sees.</summary>
public sealed class BrkGetCharacterViewParams : OwnerAction
{
    public SharedFloat viewRange = new();
    public SharedFloat viewAngle = new();

    protected override void Apply(CharacterModel character) =>
        (viewRange.Value, viewAngle.Value) = (character.ViewRange, character.Stats.ViewAngle.Amount);
}
