using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A quest board: its slots, its limits and what it says when it has nothing to offer.</summary>
public sealed class QuestPoolDescription(string id, RawNode node, References references) : Description(id)
{
    public IReadOnlyList<QuestPoolSlotDescription> Slots { get; } = ReadSlots(node.GetNode("slots"), references);

    public IRequirement? UsePoolRequirement { get; } = node.TryGetRule<IRequirement>("use_pool_requirement", references);

    public string UsePoolRequirementFailPhrase { get; } = node.GetTerm("use_pool_requirement_fail_phrase");

    public string NoInteractiveQuestsPhrase { get; } = node.GetTerm("no_interactive_quests_phrase");

    public string ComeBackLaterPhrase { get; } = node.GetTerm("come_back_later_phrase");

    public string HasActiveQuestsPhrase { get; } = node.GetTerm("has_active_quests_phrase");

    /// <summary>How many ordinary quests all slots together may hold.</summary>
    public int MaxQuests { get; } = node.GetInt("max_quests", int.MaxValue);

    /// <summary>How many more they may hold for VIP players.</summary>
    public int VipQuests { get; } = node.GetInt("vip_quests");

    /// <summary>The saved random stream that the board draws from; empty for the engine's.</summary>
    public string RandomId { get; } = node.GetString("random_id");

    public bool Lists(string questId) => Slots.Any(slot => slot.Quests.Contains(questId));

    private static List<QuestPoolSlotDescription> ReadSlots(RawNode slots, References references) =>
        [.. slots.Keys.Select(id => new QuestPoolSlotDescription(id, slots.GetNode(id), references))];
}
