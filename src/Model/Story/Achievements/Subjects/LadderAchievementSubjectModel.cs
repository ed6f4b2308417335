/*
 * Raises the subject to the division reached in the one described ladder, taken from the ladder's
 * own state in CatchUp and from the event's number after a promotion.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Keeps the highest division reached in a ladder.</summary>
[TypeKey<AchievementSubjectModel>("ladder")]
public sealed class LadderAchievementSubjectModel(LadderAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<LadderAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnLadderPromotion += OnLadderPromotion;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnLadderPromotion -= OnLadderPromotion;

    /// <summary>
    /// A ladder that is not found gives null, which becomes 0, so the lookup need not succeed.
    /// </summary>
    protected override void CatchUp() => RaiseTo(World.Ladders.GetLadderModelByViewId(Description.LadderViewId)?.Division ?? 0);

    private void OnLadderPromotion(string ladderViewId, int division)
    {
        // A promotion in another ladder must not raise this subject: division 4 there leaves the
        // amount here alone.
        if (ladderViewId == Description.LadderViewId)
            RaiseTo(division);
    }
}

/// <summary>The keys of <see cref="LadderAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("ladder")]
public sealed class LadderAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string LadderViewId { get; } = node.GetId<LadderViewDescription>("ladder_view_id");
}
