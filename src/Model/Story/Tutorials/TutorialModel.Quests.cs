namespace Murvel.Model.Story;

/// <content>The fixed first quests, during which other systems hold back.</content>
public sealed partial class TutorialModel
{
    private const string CatchQuestId = "mur_quest_tutorial_t1_murcatch";
    private const string ArmorQuestId = "mur_quest_tutorial_t1_armor";
    private const string FallenShipQuestId = "mur_quest_story_t1_fallenship";
    private const string IntroQuestId = "mur_quest_story_t1_intro";

    public bool IsInsideTutorialLocation => world.GlobalMapMovement.IsInsideTutorialLocation;

    private bool IsEnabledNearHome => IsEnabled && world.GlobalMapMovement.IsNearHomeLocation;

    public void UpdateOnEnterLocation()
    {
        if (world.GlobalMapMovement.IsNearHomeLocation)
            TryFinishHardTutorial(isSkip: false);
    }

    /// <summary>The player is about to catch the first workers.</summary>
    public bool CheckTutorialPrePetQuestSubject() =>
        IsEnabledNearHome && IsSubjectOpen(CatchQuestId, CatchQuestId + "_subject_getworkers_1");

    /// <summary>The player is at the very first steps.</summary>
    public bool CheckTutorialHardQuest() =>
        IsEnabledNearHome
        && (CheckQuestSubjectsIncomplete(FallenShipQuestId, FallenShipQuestId + "_subject_conversation_1",
            FallenShipQuestId + "_subject_useitem_1")
            || CheckQuestSubjectsIncomplete(IntroQuestId, IntroQuestId + "_subject_use_1", IntroQuestId + "_subject_conversation_1"));

    public bool CheckQuestSubjectsIncomplete(string questId, string subjectId1, string subjectId2) =>
        IsSubjectOpen(questId, subjectId1) || IsSubjectOpen(questId, subjectId2);

    /// <summary>The player is being taught to put things on, so nothing that was crafted is put on by itself.</summary>
    public bool CheckTutorialAutoEquipDisabled() => IsEnabled && world.QuestSystem.HasActiveQuest(ArmorQuestId);

    /// <summary>Starts a quest and tracks it; null when the quest system made none.</summary>
    public Quest? TryStartQuest(string questId, bool replaceExisting)
    {
        var quest = world.QuestSystem.TryCreateAndAddQuest(questId, replaceExisting);
        if (quest is not null)
            world.QuestSystem.SetQuestTracked(quest, tracked: true);
        return quest;
    }

    private bool IsSubjectOpen(string questId, string subjectId) =>
        world.QuestSystem.GetActiveQuest(questId)?.GetSubject(subjectId) is { IsComplete: false };
}
