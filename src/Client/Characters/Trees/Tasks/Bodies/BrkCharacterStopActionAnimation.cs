using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Stops the animation that a tree has started.</summary>
public sealed class BrkCharacterStopActionAnimation : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.CallStopActionAnimation();
}
