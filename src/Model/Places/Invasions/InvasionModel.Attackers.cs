using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Model.Places;

public sealed partial class InvasionModel
{
    /// <summary>With the attacker that has stolen something.</summary>
    public event Action<CharacterModel>? OnStole;

    public void ProcessKilledCharacter(CharacterModel character) => AddFury(character.AvatarDescription.FuryPerKill);

    public void ProcessCaughtCharacter(CharacterModel character) => ProcessKilledCharacter(character);

    public void RegisterAttacker(CharacterModel attacker, int maxStealStacks) => StatisticsModel.RegisterAttacker(attacker, maxStealStacks);

    public void AttackerDied(CharacterModel attacker)
    {
        if (!StatisticsModel.RegisteredAttackers.TryGetValue(attacker.InstanceId, out var record))
            return;

        record.IsDead = true;
        ReturnBuildingForSteal(attacker);
    }

    public bool IsAllAttackersGone(LocationModel location)
    {
        foreach (var id in _data.Statistics.Attackers.Keys)
        {
            if (location.Characters.TryGetCharacterByInstanceId(id, out var attacker) && !attacker.IsDead)
                return false;
        }

        return true;
    }

    /// <summary>Reserves the most tempting store that nobody else is robbing.</summary>
    public BuildingModel? SetBuildingForSteal(CharacterModel attacker) =>
        StatisticsModel.CanSteal(attacker) && !attacker.IsDead ? StealModel.SetBuildingForSteal(attacker) : null;

    public void ReturnBuildingForSteal(CharacterModel attacker) => StealModel.ReturnBuildingForSteal(attacker);

    /// <summary>The attacker takes stack after stack, until it can carry no more or the building is empty.</summary>
    /// <param name="stolen">The amount of the last try.</param>
    public void ProcessLootStealBuilding(CharacterModel attacker, BuildingModel building, out int stolen)
    {
        stolen = 0;
        while (StatisticsModel.CanSteal(attacker) && StealModel.TryStealFromBuilding(attacker, building, out stolen))
        {
            if (stolen > 0)
                OnStole?.Invoke(attacker);
        }

        ReturnBuildingForSteal(attacker);
    }
}
