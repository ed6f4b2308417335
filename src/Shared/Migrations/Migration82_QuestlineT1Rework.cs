/*
 * Moves a player's quests from the old tier 1 story to the new chain. Run first clears geoblocker
 * stacks from the items, then sorts the player into tier 1 or tier 2 by the quests in the book.
 * Either branch works out how many quests of the chain count as done and which one comes next, and
 * hands both to Place, which alone rewrites the book and the pinned task. The choice has to be
 * made before Place runs, because Place removes the old quests on which it rests.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// The story of the first tier is told anew. Players go on at the quest that stands where they were, those of the second tier
/// where they are.
/// </summary>
public sealed class Migration82_QuestlineT1Rework : Migration
{
    private const string GeoblockerT1QuestId = "mur_quest_geoblocker_t1";
    private const string IncubatorT2QuestId = "mur_quest_tutorial_t2_incubator";
    private const string TechnologiaQuestId = "mur_quest_story_t2_technologia";
    private const string MurcorpQuestId = "mur_quest_story_t2_murcorp";
    private const string GeoblockerStackId = "mur_resourse_unique_geoblocker_1";

    /// <summary>The subject with which the way to the second tier is open.</summary>
    private const int GeoblockerT1BuildSubjectIndex = 3;

    /// <summary>Seconds since 1970: 28 July 2026.</summary>
    private const double Time = 1785196800;

    /// <summary>
    /// The order is the story's order, and the places in the table below are indexes into it. A
    /// quest inserted here shifts those after it, so the places must be changed along with it.
    /// </summary>
    private static readonly string[] _newQuestChain =
    [
        "mur_quest_story_t1_fallenship",
        "mur_quest_story_t1_obstacle",
        "mur_quest_story_t1_bombparts",
        "mur_quest_story_t1_preparing",
        "mur_quest_story_t1_firststep",
        "mur_quest_tutorial_t1_armor",
        "mur_quest_story_t1_brotherspod",
        "mur_quest_tutorial_t1_mainpass",
        "mur_quest_tutorial_t1_incubator_1",
        "mur_quest_tutorial_t1_incubator_2",
        "mur_quest_story_t1_furclue",
        "mur_quest_tutorial_t1_fusion",
        "mur_quest_side_seasonpath",
        "mur_quest_tutorial_t1_murcatch",
        "mur_quest_tutorial_t1_arena",
        "mur_quest_story_t1_voltaskden",
    ];

    /// <summary>The old quests in their order, with the place in the new chain where each one's player goes on.</summary>
    private static readonly (string OldQuestId, int ChainPosition)[] _questStages =
    [
        ("mur_quest_story_t1_intro", 0),
        ("mur_quest_story_t1_checkgates", 0),
        ("mur_quest_tutorial_t1_lonelytools", 0),
        ("mur_quest_tutorial_t1_meowworker", 0),
        ("mur_quest_tutorial_t1_armoredcore", 0),
        ("mur_quest_tutorial_t1_riseandshine", 0),
        ("mur_quest_story_t1_mirrorclue", 4),
        ("mur_quest_story_t1_fixdrone", 6),
        ("mur_quest_tutorial_t1_workermore", 6),
        ("mur_quest_story_t1_bridgenpod", 6),
        ("mur_quest_tutorial_t1_rankup", 10),
        ("mur_quest_tutorial_t1_bestworkers", 10),
        ("mur_quest_tutorial_t1_mastering", 10),
        ("mur_quest_story_t1_waltusktrail", 10),
        ("mur_quest_tutorial_t1_gladiator", 14),
        ("mur_quest_story_t1_dungeonmaster", 15),
        (GeoblockerT1QuestId, 15),
    ];

    public override void Run(RawNode data)
    {
        // Comes before the check for an empty quest book, so the stacks go even when there are no
        // quests to move.
        RemoveGeoblockerStacks(data);
        var quests = QuestBuilder.QuestBook(data);
        if (quests.Count == 0)
            return;

        // A player counts as tier 2 once the first quest of that tier is in the book or the last
        // old quest of tier 1 is complete.
        if (quests.ContainsKey(TechnologiaQuestId) || quests.TryGetNode(GeoblockerT1QuestId).GetBool("is_complete"))
            MigrateT2Player(data, quests);
        else
            MigrateT1Player(data, quests);
    }

    private static void RemoveGeoblockerStacks(RawNode data) => ItemWalker.Walk(data, ItemWalker.ForEachStackCell(cell =>
    {
        // Only the content is cleared; the cell itself is not taken out of its inventory. A cell
        // without a stack is left alone.
        if (cell.GetNode("stack")?.GetString("id") == GeoblockerStackId)
            cell.Clear();
    }));

    private static void MigrateT1Player(RawNode data, RawNode quests)
    {
        // The last old quest in the book decides. With both mirrorclue and fixdrone there,
        // fixdrone wins: its place is 6, so six quests are completed and brotherspod begins.
        // Without any old quest nothing changes.
        int stage = Array.FindLastIndex(_questStages, stage => quests.ContainsKey(stage.OldQuestId));
        if (stage < 0)
            return;

        (string oldQuestId, int position) = _questStages[stage];
        // The last old quest can be unfinished with its build subject already done. Then the whole
        // chain of 16 counts as completed and tier 2 begins; 16 is no valid index into the chain,
        // so the next quest is named directly.
        bool isWayOpen = oldQuestId == GeoblockerT1QuestId && CheckGeoblockerBuilt(quests.TryGetNode(oldQuestId));
        if (isWayOpen)
            position = _newQuestChain.Length;
        Place(data, quests, position, isWayOpen ? TechnologiaQuestId : _newQuestChain[position]);
    }

    private static void MigrateT2Player(RawNode data, RawNode quests)
    {
        // Begins technologia if it is missing. A player who has the tier 2 incubator quest, which
        // Place removes, goes on at murcorp unless that is there already. Otherwise null leaves
        // the current quest and the pinned task alone.
        string? next = !quests.ContainsKey(TechnologiaQuestId) ? TechnologiaQuestId
            : quests.ContainsKey(IncubatorT2QuestId) && !quests.ContainsKey(MurcorpQuestId) ? MurcorpQuestId
            : null;
        Place(data, quests, _newQuestChain.Length, next);
    }

    private static bool CheckGeoblockerBuilt(RawNode quest)
    {
        var subjects = quest.GetObjectList("subjects");
        // Index 3 needs at least four subjects; a quest with fewer counts as not built.
        return subjects.Count > GeoblockerT1BuildSubjectIndex
            && subjects.GetNode(GeoblockerT1BuildSubjectIndex).GetBool("is_complete");
    }

    /// <summary>Completes the first quests of the chain and begins another one.</summary>
    private static void Place(RawNode data, RawNode quests, int completedCount, string? current)
    {
        foreach ((string oldQuestId, _) in _questStages)
            quests.Remove(oldQuestId);
        quests.Remove(IncubatorT2QuestId);

        // A count of 0 completes nothing, and 16 the whole chain. A record already stored under
        // one of these ids is overwritten.
        foreach (string id in _newQuestChain.AsSpan(0, completedCount))
            quests[id] = QuestBuilder.Quest(completed: true, Time);
        if (current is null)
            return;

        quests[current] = QuestBuilder.Quest(completed: false, Time, tracked: true);
        var task = StoryBattlepass.PinnedTask(data);
        task["quest_id"] = current;
        // The subject belonged to the quest pinned before and would not fit the new one.
        task.Remove("quest_subject_id");
    }
}
