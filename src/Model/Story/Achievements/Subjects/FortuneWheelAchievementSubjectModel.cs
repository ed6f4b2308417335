/*
 * Hooks Add itself onto the spin event, so the number that the event carries is what is added: an
 * event with 10 moves the count by 10.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts the spins of fortune wheels.</summary>
[TypeKey<AchievementSubjectModel>("fortune_wheel")]
public sealed class FortuneWheelAchievementSubjectModel(AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnFortuneWheelSpin += Add;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnFortuneWheelSpin -= Add;
}
