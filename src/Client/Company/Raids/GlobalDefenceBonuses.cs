using Murvel.Client.Places;

namespace Murvel.Client.Company;

/// <summary>Gives the defenders of every defended building what each of these buildings does for all.</summary>
public sealed class GlobalDefenceBonuses : BattleBehaviour
{
    private readonly List<ClanBuildingController> _buildings;

    public GlobalDefenceBonuses(BattleController battle) : base(battle)
    {
        _buildings = [.. ClanPvPController.GetDefendedBuildings(battle)];
        foreach (var building in _buildings)
        {
            Listen(building, nameof(building.OnDefenceChanged), OnBuildingDefenceChanged);
            if (building.GlobalDefenceBonusStatusEffect is { } bonus)
                _buildings.ForEach(other => other.ApplyGlobalDefenceBonus(bonus));
        }
    }

    /// <summary>A building that has lost its last defender is out for good.</summary>
    private void OnBuildingDefenceChanged(ClanBuildingController building)
    {
        if (building.IsDefended() || !_buildings.Remove(building) || building.GlobalDefenceBonusStatusEffect is not { } bonus)
            return;
        _buildings.ForEach(other => other.RemoveGlobalDefenceBonus(bonus));
    }
}
