using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A quest that explains a diary quest. The id is that of the diary quest, whose completion ends the explanation.</summary>
public sealed class SettlerDiaryQuestTutorialDescription(string id, RawNode node) : Description(id)
{
    public string TutorialQuestId { get; } = node.GetId<QuestDescription>("tutorial_quest_id");

    public bool StartOnlyOnHomeLocation { get; } = node.GetBool("show_only_on_home_location");

    public bool HideOnGlobalMap { get; } = node.GetBool("hide_on_global_map");
}
