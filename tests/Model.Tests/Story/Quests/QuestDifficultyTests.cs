/*
 * Checks that the quest_difficulty requirement holds only while a started quest has an active
 * subject of the given kind and difficulty at the player's location. The first row fits; each
 * other row changes one value.
 */
using Murvel.Model.Core;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class QuestDifficultyTests
{
    [Theory]
    [InlineData(2, "use_item", "home", true)]
    [InlineData(1, "use_item", "home", false)]
    [InlineData(2, "canyon_challenge_sum_waves", "home", false)]
    [InlineData(2, "use_item", "elsewhere", false)]
    public void NeedsAnActiveSubjectOfThatKindHereAndAllocatesNothing(int difficulty, string type, string place, bool expected)
    {
        var test = Create([Waves, $$"""{{Meals}}, "difficulty": 2, "location_ids": ["{{place}}"]"""]);
        var rule = test.Rule<IRequirement>(
            $$"""{ "type": "quest_difficulty", "difficulty": {{difficulty}}, "subject_type": "{{type}}" }""");
        Assert.False(rule.Check(test.Player, test.World));
        test.Start();
        Assert.Equal(expected, rule.Check(test.Player, test.World));

        // The checks above have already run this path, so one-time allocations are not measured.
        var before = GC.GetAllocatedBytesForCurrentThread();
        rule.Check(test.Player, test.World);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
