using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is neither dead nor a wounded pet.</summary>
public sealed class BrkIsCharacterLive : OwnerCondition
{
    public bool checkLocation = true;
    public bool checkImmortal;

    protected override bool Holds(CharacterModel character) =>
        character.CheckBehaviourLive() && (!checkLocation || Context.IsInBattle(character))
            && !(checkImmortal && character.Immortal.IsImmortal);
}
