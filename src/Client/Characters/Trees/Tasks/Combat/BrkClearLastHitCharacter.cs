using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets a character forget who hit it last.</summary>
public sealed class BrkClearLastHitCharacter : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.ResetLastHit();
}
