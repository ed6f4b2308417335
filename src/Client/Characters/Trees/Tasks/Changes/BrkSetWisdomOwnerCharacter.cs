using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets a character defend another, or nobody if none is named.</summary>
public sealed class BrkSetWisdomOwnerCharacter : OwnerAttempt
{
    public SharedBrkCharacterModelVariable wisdomOwner = new();

    protected override bool Try(CharacterModel character)
    {
        Context.BattleController.GetCharacter(character.Taming.DefendedId)?.Taming.RemoveDefender(character);
        return wisdomOwner.IsNone || wisdomOwner.Unwrap?.Taming.AddDefender(character) == true;
    }
}
