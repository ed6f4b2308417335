/*
 * Adds one to the subject's progress when the player enters a listed map location where they have
 * not yet arrived at a single level.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts the listed places of the map at which the player arrives for the first time.</summary>
[TypeKey<AchievementSubjectModel>("visit_location")]
public sealed class VisitLocationAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnEnterLocation += OnEnterLocation;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnEnterLocation -= OnEnterLocation;

    private void OnEnterLocation(LocationModel location)
    {
        // The arrival must not be recorded yet when the event is raised, or a first visit would
        // look like a repeat.
        string id = location.GlobalMapLocationId;
        if (Description.GlobalMapLocationIds.Contains(id)
            && !World.References.GlobalMapLocations[id].Levels.Any(level => Player.VisitedLocations.HasArrivedAt(level.Id)))
            Add(1);
    }
}
