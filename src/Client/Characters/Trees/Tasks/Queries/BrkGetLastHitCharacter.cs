/*
 * Finds the last attacker through the battle controller, drops it if a check that is switched on
 * fails, then stores it together with its hit count.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores who hit a character last, and how often it has done so.</summary>
public sealed class BrkGetLastHitCharacter : OwnerAttempt
{
    public bool checkLive;
    public bool checkImmortal;
    public SharedBool checkAgro = new();
    public SharedBrkCharacterModelVariable storeResult = new();
    public SharedInt storeHitCount = new();

    protected override bool Try(CharacterModel character)
    {
        // The lookup is made only while the character is in battle; outside it, an earlier hit
        // gives no attacker.
        var found = Context.IsInBattle(character) ? Context.BattleController.GetCharacter(character.LastHit.Attacker?.InstanceId) : null;
        if (found is null || (checkLive && !found.CheckBehaviourLive()) || (checkImmortal && found.Immortal.IsImmortal)
            || (checkAgro.Value && !found.States.Agro.Activated))
            found = null;
        // This must follow the checks: a rejected attacker gives a count of 0, as does one without
        // a statistic.
        storeHitCount.Value = found is null ? 0 : character.Statistics.RelationStatisticTo(found)?.HitCount ?? 0;
        return storeResult.Store(found);
    }
}
