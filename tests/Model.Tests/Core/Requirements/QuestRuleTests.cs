/*
 * Follows one quest with two objectives through its life and checks what depends on it: the status
 * rule, the reset reward, the tutorial's query and the reward calendar. The constructor starts the
 * quest, and Complete then finishes the first few objectives, so the "done" argument of a test
 * selects the state: 0 and 1 leave the quest active, 2 completes it.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Core;

public class QuestRuleTests
{
    /// <summary>
    /// The groups make the objectives follow one another: "second" in group 1 becomes active only
    /// after "first" in group 0 is complete.
    /// </summary>
    private const string Design = """
        {
          "quest_subjects": { "${id}": { "$for": { "id": ["first", "second"] }, "type": "empty", "amount": 1,
            "group": "${id == 'first' ? 0 : 1}" } },
          "quests": { "errand": { "version": "1.0.0", "subjects": ["first", "second"] } },
          "reward_calendar": { "unlock_quest_id": "errand", "min_bp_level": 2 },
        }
        """;

    private readonly TestWorld _test = new(Design);
    private readonly Quest _quest;

    /// <summary>
    /// xUnit builds a new instance for each case, so no case sees the progress of another.
    /// </summary>
    public QuestRuleTests() => _quest = _test.World.Tutorial.TryStartQuest("errand", replaceExisting: false)!;

    /// <summary>
    /// An empty status or objective is not asked about. An unknown objective counts as complete
    /// once the quest is complete, but not while it is active.
    /// </summary>
    [Theory]
    [InlineData(0, "Active", "", "", true)]
    [InlineData(0, "Complete", "", "", false)]
    [InlineData(0, "", "first", "Active", true)]
    [InlineData(0, "", "second", "Active", false)]
    [InlineData(0, "", "first", "Complete", false)]
    [InlineData(1, "", "first", "Complete", true)]
    [InlineData(1, "Active", "second", "Active", true)]
    [InlineData(1, "", "unknown", "Complete", false)]
    [InlineData(2, "Complete", "", "", true)]
    [InlineData(2, "RewardCollected", "", "", false)]
    [InlineData(2, "", "unknown", "Complete", true)]
    public void AQuestAndItsObjectivesAreAskedForTheirStatus(int done, string status, string subject, string subjectStatus, bool holds)
    {
        Complete(done);
        Assert.Equal(holds, _test.Holds($$"""
            { "type": "quest_status", "quest_id": "errand", "quest_status": "{{status}}",
              "quest_subject_id": "{{subject}}", "quest_subject_status": "{{subjectStatus}}" }
            """));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void AResetClearsAnyStatusAndCancelsAnActiveQuestFirst(int done, bool isCanceledFirst)
    {
        Complete(done);
        var canceled = false;
        // Subscribed before the reset, since the event is raised during it.
        _quest.OnCanceled += _ => canceled = true;
        _test.Award("""{ "type": "reset_quest", "quest_id": "errand" }""");
        Assert.Equal((QuestStatus.None, false, isCanceledFirst), (_quest.Status, _quest.IsTracked, canceled));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void TheTutorialSeesOpenObjectivesOfAnActiveQuest(int done, bool isOpen)
    {
        Complete(done);
        Assert.Equal(isOpen, _test.World.Tutorial.CheckQuestSubjectsIncomplete("errand", "first", "second"));
    }

    /// <summary>
    /// Both conditions are needed: the finished quest and a story level of at least 2. Unlock is
    /// called in all three cases and must not open the calendar by itself.
    /// </summary>
    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(2, 1, false)]
    [InlineData(2, 2, true)]
    public void TheCalendarOpensAfterItsQuestWithinItsLevels(int done, int storyLevel, bool opens)
    {
        Complete(done);
        _test.SetStoryLevel(storyLevel);
        _test.Player.RewardCalendar.Unlock();
        _test.Reload();
        Assert.Equal(opens, _test.Player.RewardCalendar.IsEnabled());
    }

    private void Complete(int subjects)
    {
        // Subjects are taken in their order, so 1 completes only "first"; 0 changes nothing.
        foreach (var subject in _quest.Subjects.Take(subjects))
            subject.SetComplete();
    }
}
