/*
 * Looks up the character whose id the owner's taming data holds as defended, and returns whatever
 * storing it reports.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Stores whom a character defends.</summary>
public sealed class BrkGetWisdomOwnerCharacter : OwnerAttempt
{
    public bool checkLive;
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try(CharacterModel character)
    {
        var master = Context.BattleController.GetCharacter(character.Taming.DefendedId);
        // With checkLive, a master that isn't live is stored as null.
        return storeResult.Store(checkLive && master?.CheckBehaviourLive() == false ? null : master);
    }
}
