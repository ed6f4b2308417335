using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a point that is given as a character sees it.</summary>
public sealed class BrkGetCharacterPositionRelative : OwnerAction
{
    public SharedVector3 offsetRelativeDirection = new();
    public SharedVector3 storeResult = new();

    protected override void Apply(CharacterModel character) =>
        storeResult.Value = character.Position + Vector3.Transform(offsetRelativeDirection.Value, Euler.ToRotation(character.Rotation));
}
