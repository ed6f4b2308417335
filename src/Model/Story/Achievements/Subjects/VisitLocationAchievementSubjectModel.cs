using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts the first visits to listed locations.</summary>
[TypeKey<AchievementSubjectModel>("visit_location")]
public sealed class VisitLocationAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnEnterLocation += OnEnterLocation;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnEnterLocation -= OnEnterLocation;

    private void OnEnterLocation(LocationModel location)
    {
        string id = location.GlobalMapLocationId;
        if (World.GlobalMapMovement.IsFirstLocationEnter && Description.GlobalMapLocationIds.Contains(id)
            && !Player.VisitedLocations.IsLocationVisited(id))
            Add(1);
    }
}
