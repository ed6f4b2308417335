/*
 * Takes only the Y part of the rotation, as it stands, with no wrapping to a range here.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's yaw in degrees.</summary>
public sealed class BrkGetCharacterRotation : OwnerAction
{
    public SharedFloat storeResult = new();

    protected override void Apply(CharacterModel character) => storeResult.Value = character.Rotation.Y;
}
