using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Protects a character from all harm, or ends that.</summary>
public sealed class BrkCharacterSetImmortal : OwnerAction
{
    public SharedBool immortal = new();

    protected override void Apply(CharacterModel character) => character.Immortal.SetImmortalBehavior(immortal.Value);
}
