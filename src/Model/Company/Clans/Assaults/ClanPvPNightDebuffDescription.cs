using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The hours, across midnight, in which the defenders of an unlit base are weaker.</summary>
public sealed class ClanPvPNightDebuffDescription(RawNode node)
{
    public float StartHour { get; } = node.GetFloat("start_hour");

    public float EndHour { get; } = node.GetFloat("end_hour");

    public string GlobalDefenceBonusId { get; } = node.GetId<NightDebuffBuildingGlobalDefenceBonusDescription>("global_defence_bonus_id");
}
