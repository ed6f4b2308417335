/*
 * Sets up quests, battle passes, achievements and learned recipes to match the sample's progress.
 * Fill takes the story quests in order and has Quest mark all but the last as done, so one is left
 * active, and that one is also pinned. Progress and Levels fill the story pass and the seasonal
 * pass in the same way.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Quests, battle passes, achievements and recipes.</summary>
internal static class QuestSample
{
    private static readonly string[] Lines = ["free", "premium"];

    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        // Take may give fewer than asked for, so the last quest is found from the array's real
        // length. An empty array would make quests[^1] throw.
        string[] quests = [.. DesignIds.StoryQuests.Take(sample.Progress.Quests)];
        for (var i = 0; i < quests.Length; i++)
            player.Quests.Quests[quests[i]] = Quest(sample, isLast: i == quests.Length - 1);
        player.Battlepasses.PinnedTask.QuestId = quests[^1];

        var levels = sample.Progress.Level;
        // Progress changes the pass it is given, so the result can be ignored here; the seasonal
        // pass below is new and needs it.
        Progress(sample, player.Battlepasses.BattlepassStory.Battlepass, levels);
        player.Battlepasses.BattlepassCyclics["season_battlepass"] = new BattlepassCyclicData
        {
            Battlepass = Progress(sample, new BattlepassData { VariantId = "season_2026_4", Seed = 77 }, levels / 4),
            TaskCategories = { ["bp_cyclic_task_category_daily"] = new BattlepassTaskCategoryData { LastRefreshTs = sample.Past(1) } },
        };

        player.Achievements.Achievements = Sample.Map(
            DesignIds.Achievements.Take(6 * sample.Progress.Tier),
            _ => new AchievementData
            {
                StagesComplete = sample.Between(0, 1),
                SubjectsData = [new AchievementSubjectData { CurrentAmount = sample.Between(1, 9000) }],
                IsWatched = true,
            });
        // Both groups become keys of one dictionary, so no id may occur in the two.
        player.RecipesData = Sample.Map(
            [.. DesignIds.Materials(sample.Progress.Tier).Where(id => id.Contains("secondary")), .. DesignIds.Equipment.Take(2 * sample.Progress.Tier)],
            _ => new RecipeData { IsLearned = true });
    }

    /// <summary>
    /// The last quest has one subject without progress and still holds its reward. Finished quests
    /// have one to five complete subjects and no reward left.
    /// </summary>
    private static QuestData Quest(Sample sample, bool isLast) => new()
    {
        IsComplete = !isLast,
        IsRewardCollected = !isLast,
        IsActive = isLast,
        IsTracked = isLast,
        IsNoted = true,
        ListedTs = sample.Past(),
        ActivateTs = sample.Past(),
        Subjects = Sample.List(
            isLast ? 1 : sample.Between(1, 5),
            _ => new QuestSubjectData { IsComplete = !isLast, ProgressAmount = isLast ? 0 : sample.Between(1, 40) }),
        FinishRewardStacks = isLast ? [ItemSample.Stack("mur_consumable_heal_bandage_1", 5)] : [],
    };

    /// <summary>
    /// Every unlocked level counts as collected on both lines. Levels runs anew for each line, so
    /// no two share a list. The seasonal pass gets a quarter of the level, cut to a whole number:
    /// 18 gives 4, and 2 gives 0 and thus empty lists.
    /// </summary>
    private static BattlepassData Progress(Sample sample, BattlepassData pass, int levels)
    {
        pass.Level = levels;
        pass.AdditionalScore = sample.Between(1, 99);
        pass.LevelRewards.UnlockedLevelsByLine = Sample.Map(Lines, _ => Levels(levels));
        pass.LevelRewards.CollectedLevelByLine = Sample.Map(Lines, _ => Levels(levels));
        return pass;
    }

    private static BattlepassLevelListData Levels(int count) => new() { Levels = [.. Enumerable.Range(1, count)] };
}
