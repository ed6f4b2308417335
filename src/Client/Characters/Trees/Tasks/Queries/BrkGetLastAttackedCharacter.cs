/*
 * Looks up the character by the instance id that was attacked last, then applies the live and agro
 * checks that are switched on.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores whom a character attacked last.</summary>
public sealed class BrkGetLastAttackedCharacter : OwnerAttempt
{
    public bool checkLive;
    public SharedBool checkAgro = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try(CharacterModel character)
    {
        var found = Context.BattleController.GetCharacter(character.LastAttackedCharacterInstanceId);
        var counts = found is not null && (!checkLive || found.CheckBehaviourLive()) && (!checkAgro.Value || found.States.Agro.Activated);
        // Store is called with null as well, so a character that fails a check is treated like one
        // that was not found.
        return storeResult.Store(counts ? found : null);
    }
}
