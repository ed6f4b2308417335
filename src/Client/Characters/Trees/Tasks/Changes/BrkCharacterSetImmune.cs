using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Makes a character immune, or ends that.</summary>
public sealed class BrkCharacterSetImmune : OwnerAction
{
    public SharedBool immune = new();

    protected override void Apply(CharacterModel character) => character.Immune.SetImmuneBehavior(immune.Value);
}
