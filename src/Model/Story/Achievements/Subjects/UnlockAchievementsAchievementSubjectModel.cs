/*
 * Looks through the listed achievements when one of them is fully complete and raises the subject
 * to 1 once none is found open.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Is 1 once all stages of the listed achievements are complete.</summary>
[TypeKey<AchievementSubjectModel>("unlock_achievements")]
public sealed class UnlockAchievementsAchievementSubjectModel(
    UnlockAchievementsAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<UnlockAchievementsAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.AchievementsSystem.OnAchievementChanged += OnAchievementChanged;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.AchievementsSystem.OnAchievementChanged -= OnAchievementChanged;

    protected override void CatchUp()
    {
        // An id for which GetAchievement returns null does not hold the subject back, since null
        // != false is true; only an achievement that is found with an open stage does. An empty
        // list passes too.
        if (Description.AchievementsIds.All(id => Player.AchievementsSystem.GetAchievement(id)?.AllStagesComplete != false))
            RaiseTo(1);
    }

    private void OnAchievementChanged(Achievement achievement)
    {
        // Spares the walk through the list when the change cannot have finished it. With A and B
        // listed, completing A finds B still open, and completing B then raises the subject.
        if (achievement.AllStagesComplete && Description.AchievementsIds.Contains(achievement.Description.Id))
            CatchUp();
    }
}

/// <summary>The keys of <see cref="UnlockAchievementsAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("unlock_achievements")]
public sealed class UnlockAchievementsAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public IReadOnlyList<string> AchievementsIds { get; } = node.GetIds<AchievementDescription>("achievements_ids");
}
