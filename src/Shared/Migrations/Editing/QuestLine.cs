using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Puts players at a place of a line of quests: what comes before it counts as done, the quest there is tracked.</summary>
internal static class QuestLine
{
    private const string Invasion = "mur_quest_context_invasion";

    /// <summary>Seconds since 1970: when the quests of the first tier were reworked.</summary>
    private const double Time = 1737909226.4449;

    /// <summary>Begins the quest book anew. Only the quest about invasions is taken over, if it was completed.</summary>
    public static void Restart(RawNode data, ReadOnlySpan<string> completed, string current)
    {
        bool isInvasionCompleted = QuestBuilder.QuestBook(data).TryGetNode(Invasion).GetBool("is_complete");
        var quests = new RawNode();
        Place(quests, completed, current, Time);
        quests[Invasion] = QuestBuilder.Quest(isInvasionCompleted, Time);
        data.TryGetPath("player", "quests")["quests"] = quests;
    }

    public static void Place(RawNode quests, ReadOnlySpan<string> completed, string current, double time = Time)
    {
        foreach (string id in completed)
            quests[id] = QuestBuilder.Quest(completed: true, time);
        quests[current] = QuestBuilder.Quest(completed: false, time, tracked: true);
    }
}
