namespace Murvel.Client.Trees.Tasks.Combat;

/// <summary>Lets a character forget who hit it last.</summary>
public sealed class BrkClearLastHitCharacter : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.ResetLastHit();
}
