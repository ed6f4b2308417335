/*
 * Links diary quests to the tutorial quests that explain them: a tutorial description is keyed by
 * the id of the quest it explains and names its own tutorial quest. Completion of a quest ends the
 * matching tutorial through the handler set in the constructor, while TryFinishTutorialQuests
 * sweeps all descriptions for quests that ended in another way.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

/// <summary>Starts the quests that explain diary quests, and ends each when what it explains is over.</summary>
public sealed class SettlerDiaryTutorialModel
{
    private readonly World _world;

    public SettlerDiaryTutorialModel(World world)
    {
        _world = world;
        world.QuestSystem.OnQuestCompleted += quest => TryFinishTutorialQuest(quest.Id);
    }

    public SettlerDiaryQuestTutorialDescription? GetTutorialDescription(string id) =>
        _world.References.SettlerDiaryQuestTutorials.GetValueOrDefault(id);

    /// <summary>
    /// An unknown id gives false. TryStartTutorial does not repeat these location tests, so they
    /// count only if the caller asks here first.
    /// </summary>
    public bool CanStartTutorial(string id) =>
        GetTutorialDescription(id) is { } tutorial
        && (!tutorial.StartOnlyOnHomeLocation || _world.GlobalMapMovement.IsInsideHomeLocation)
        && (!tutorial.HideOnGlobalMap || _world.GlobalMapMovement.IsInsideLocation);

    public void TryStartTutorial(string id)
    {
        if (GetTutorialDescription(id) is { } tutorial)
            TryStartQuest(tutorial.TutorialQuestId);
        else
            GameLog.Error($"#SettlerDiaryTutorialModel# Settler diary tutorial description not found:{id}");
    }

    /// <summary>Tracks the quest, which is started anew unless it is running.</summary>
    public Quest? TryStartQuest(string questId)
    {
        var quests = _world.QuestSystem;
        // A running quest is kept, so its progress survives a second start; a complete or canceled
        // one is replaced. The result is null only when the quest system returns no new quest.
        var quest = quests.GetQuest(questId) is { IsComplete: false, IsCanceled: false } running
            ? running
            : quests.TryCreateAndAddQuest(questId, replaceExisting: true);
        if (quest is not null)
            quests.SetQuestTracked(quest, true);
        return quest;
    }

    public void TryFinishTutorialQuests()
    {
        foreach (string id in _world.References.SettlerDiaryQuestTutorials.Keys)
            TryFinishTutorialQuest(id);
    }

    public void TryFinishTutorialQuest(string otherCompletedQuestId)
    {
        var quests = _world.QuestSystem;
        // A quest that the system does not hold fails the IsActive pattern and so counts as over,
        // which ends its tutorial too.
        if (GetTutorialDescription(otherCompletedQuestId) is not { } tutorial
            || quests.GetQuest(otherCompletedQuestId) is { IsActive: true })
            return;
        if (quests.GetQuest(tutorial.TutorialQuestId) is not { IsActive: true } quest)
            return;
        // Leaves the HUD nothing to announce, though OnCanceled is still raised.
        quest.CancelSilent();
        GameLog.Info($"Settler diary tutorial quest {quest.Id} cancelled from quest {otherCompletedQuestId}");
    }
}
