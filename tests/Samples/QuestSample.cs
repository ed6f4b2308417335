using Murvel.Shared.Data.Achievements;
using Murvel.Shared.Data.Battlepass;
using Murvel.Shared.Data.Crafting;
using Murvel.Shared.Data.Quests;

namespace Murvel.Samples;

/// <summary>Quests, battle passes, achievements and recipes.</summary>
internal static class QuestSample
{
    private static readonly string[] Lines = ["free", "premium"];

    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        var dailyQuests = Math.Max(0, sample.Progress.Quests - DesignIds.StoryQuests.Length);
        string[] quests =
        [
            .. DesignIds.StoryQuests.Take(sample.Progress.Quests),
            .. Enumerable.Range(1, dailyQuests).Select(i => $"mur_quest_daily_{i}"),
        ];
        for (var i = 0; i < quests.Length; i++)
            player.Quests.Quests[quests[i]] = Quest(sample, isLast: i == quests.Length - 1);
        player.Battlepasses.PinnedTask.QuestId = quests[^1];

        var levels = Math.Min(sample.Progress.Level, 60);
        Progress(sample, player.Battlepasses.BattlepassStory.Battlepass, levels);
        player.Battlepasses.BattlepassCyclics["season"] = new BattlepassCyclicData
        {
            Battlepass = Progress(sample, new BattlepassData { VariantId = "season_12", Tier = "t1", Seed = 77 }, levels / 2),
            TaskCategories = { ["daily"] = new BattlepassTaskCategoryData { LastRefreshTs = sample.Past(1) } },
        };

        player.Achievements.Achievements = Sample.Map(
            Enumerable.Range(1, 12 * sample.Progress.Tier * sample.Progress.Tier).Select(i => $"achievement_{i}"),
            _ => new AchievementData
            {
                StagesComplete = sample.Between(0, 5),
                SubjectsData = [new AchievementSubjectData { CurrentAmount = sample.Between(1, 9000) }],
                IsWatched = true,
            });
        player.RecipesData = Sample.Map(
            [.. DesignIds.Materials(sample.Progress.Tier), .. DesignIds.Equipment.Take(2 * sample.Progress.Tier)],
            _ => new RecipeData { IsLearned = true });
    }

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
            sample.Between(1, 5),
            _ => new QuestSubjectData { IsComplete = !isLast, ProgressAmount = sample.Between(1, 40) }),
        FinishRewardStacks = isLast ? [ItemSample.Stack("mur_consumable_heal_bandage_1", 5)] : [],
    };

    private static BattlepassData Progress(Sample sample, BattlepassData pass, int levels)
    {
        pass.Level = levels;
        pass.AdditionalScore = sample.Between(1, 99);
        pass.TaskGroups = Sample.Map(["daily", "weekly", "season"], _ => new BattlepassTaskGroupData
        {
            Tasks = Sample.Map(
                Enumerable.Range(1, 12).Select(i => $"task_{i}"),
                _ => new BattlepassTaskData { ProgressAmount = sample.Between(1, 50), CustomOrder = 1 }),
        });
        pass.LevelRewards.UnlockedLevelsByLine = Sample.Map(Lines, _ => Levels(levels));
        pass.LevelRewards.CollectedLevelByLine = Sample.Map(Lines, _ => Levels(levels));
        return pass;
    }

    private static BattlepassLevelListData Levels(int count) => new() { Levels = [.. Enumerable.Range(1, count)] };
}
