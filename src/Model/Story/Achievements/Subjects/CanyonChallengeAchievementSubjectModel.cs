/*
 * Feeds the number carried by the wave event straight into RaiseTo, which is the handler itself;
 * unsubscribing works because the same method on the same object makes an equal delegate.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Keeps the highest wave cleared in the canyon.</summary>
[TypeKey<AchievementSubjectModel>("canyon_challenge")]
public sealed class CanyonChallengeAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete += RaiseTo;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete -= RaiseTo;
}
