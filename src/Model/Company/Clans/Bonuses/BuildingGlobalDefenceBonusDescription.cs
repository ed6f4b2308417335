using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What a clan building does for all defenders during an assault.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class BuildingGlobalDefenceBonusDescription(string id, RawNode node) : TypedDescription(id, node);

/// <summary>Changes the stats of the defenders.</summary>
[TypeKey<BuildingGlobalDefenceBonusDescription>("stats")]
public class StatsBuildingGlobalDefenceBonusDescription(string id, RawNode node) : BuildingGlobalDefenceBonusDescription(id, node)
{
    public IReadOnlyDictionary<string, float> Stats { get; } = node.GetNode("stats").ToStatValues();
}

/// <summary>Changes them at night.</summary>
[TypeKey<BuildingGlobalDefenceBonusDescription>("night_debuff")]
public sealed class NightDebuffBuildingGlobalDefenceBonusDescription(string id, RawNode node) : StatsBuildingGlobalDefenceBonusDescription(id, node);

/// <summary>Lights the base, so that night doesn't weaken its defenders.</summary>
[TypeKey<BuildingGlobalDefenceBonusDescription>("remove_night_debuff")]
public sealed class RemoveNightDebuffBuildingGlobalDefenceBonusDescription(string id, RawNode node) : BuildingGlobalDefenceBonusDescription(id, node);

/// <summary>Lets the defenders leave their posts and go for the attacker sooner.</summary>
[TypeKey<BuildingGlobalDefenceBonusDescription>("counter_attack")]
public sealed class CounterAttackBuildingGlobalDefenceBonusDescription(string id, RawNode node) : BuildingGlobalDefenceBonusDescription(id, node)
{
    public int Level { get; } = node.GetInt("level");
}
