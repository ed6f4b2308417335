/*
 * Adds the drop from the old to the new value of the described resource and ignores gains.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts how much of a resource the player has spent.</summary>
[TypeKey<AchievementSubjectModel>("spend_resource")]
public sealed class SpendResourceAchievementSubjectModel(
    SpendResourceAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<SpendResourceAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged += OnPlayerResourceChanged;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged -= OnPlayerResourceChanged;

    private void OnPlayerResourceChanged(Resource resource, double oldValue, double newValue)
    {
        // A fall from 10 to 7.4 is a drop of 2.6 and adds 3. Rounding is done per event, with
        // halves going to the even number, so 2.5 adds 2. It also keeps a drop that comes out as
        // 2.9999999 from being cut to 2 by the cast.
        if (resource.Description.Id == Description.Resource && newValue < oldValue)
            Add((int)Math.Round(oldValue - newValue));
    }
}

/// <summary>The keys of <see cref="SpendResourceAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("spend_resource")]
public sealed class SpendResourceAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string Resource { get; } = node.GetId<ResourceDescription>("resource");
}
