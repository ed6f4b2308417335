/*
 * Connects what happens to attackers with the invasion's fury and statistics. Kills and catches
 * add fury, while registration and death go to the statistics, keyed by instance id.
 */
namespace Murvel.Model.Invasions;

public sealed partial class InvasionModel
{
    // Awaits LocationCharacters: OnStole.

    public void ProcessKilledCharacter(CharacterModel character) => AddFury(character.AvatarDescription.FuryPerKill);

    public void ProcessCaughtCharacter(CharacterModel character) => ProcessKilledCharacter(character);

    public void RegisterAttacker(CharacterModel attacker, int maxStealStacks) => StatisticsModel.RegisterAttacker(attacker, maxStealStacks);

    public void AttackerDied(CharacterModel attacker)
    {
        // A character that was not registered as an attacker leaves the statistics untouched.
        if (!StatisticsModel.RegisteredAttackers.TryGetValue(attacker.InstanceId, out var record))
            return;

        record.IsDead = true;
        // Awaits LocationCharacters: release the dead attacker's building.
    }

    public bool IsAllAttackersGone(LocationModel location)
    {
        foreach (var id in _data.Statistics.Attackers.Keys)
        {
            // An attacker that the location can't find counts as gone, just like a dead one;
            // without attackers the result is true.
            if (location.Characters.TryGetCharacterByInstanceId(id, out var attacker) && !attacker.IsDead)
                return false;
        }

        return true;
    }

    // Awaits LocationCharacters: SetBuildingForSteal, ReturnBuildingForSteal, ProcessLootStealBuilding.
}
