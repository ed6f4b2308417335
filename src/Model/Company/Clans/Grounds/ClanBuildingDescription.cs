using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A building of the clan base, with slots for modules and defenders.</summary>
[TypeKey<BuildingDescription>("clan")]
public sealed class ClanBuildingDescription(string id, RawNode node, References references) : BuildingDescription(id, node, references)
{
    public int MatchmakingPoints { get; } = node.GetInt("matchmaking_points");

    /// <summary>What attackers can carry away from it; empty for nothing.</summary>
    public string DragboxId { get; } = node.GetId<DragboxObjectDescription>("dragbox_id");

    public string GlobalDefenceBonusId { get; } = node.GetId<BuildingGlobalDefenceBonusDescription>("global_defence_bonus_id");

    /// <summary>The sub type of the module in each slot.</summary>
    public OrderedDictionary<string, string> ModuleSlots { get; } = ReadModuleSlots(node.TryGetNode("module_slots"), references);

    public IReadOnlyList<BuildingPassiveBonusDescription> PassiveBonuses { get; } =
        node.GetStringList("passive_bonus_ids").ConvertAll(bonus => references.BuildingPassiveBonusDescriptions[bonus]);

    /// <summary>The term of a further text for the offer to upgrade.</summary>
    public string AdditionalUpgradeDescription { get; } = node.GetTerm("additional_upgrade_description");

    /// <summary>The id of the description of each defence slot.</summary>
    public OrderedDictionary<string, string> DefenceSlots { get; } = ReadDefenceSlots(node.TryGetNode("defence_slots"));

    private static Descriptions<string> ReadModuleSlots(RawNode slots, References references) => slots.ToDescriptions(slot =>
    {
        var subType = slots.GetString(slot);
        slots.Require(references.BuildingModules.Values.Any(module => module.SubType == subType), slot, $"no module is a '{subType}'");
        return subType;
    });

    private static Descriptions<string> ReadDefenceSlots(RawNode slots) =>
        slots.ToDescriptions(slot => slots.GetId<BuildingDefenceSlotDescription>(slot));
}
