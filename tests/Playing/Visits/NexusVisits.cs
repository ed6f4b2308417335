/*
 * Opens the nexus tree for the battle location's nexus; Single throws unless there is exactly one.
 */
using Murvel.Client.Home;
using Murvel.Model.Home;

namespace Murvel.Playing.Visits;

/// <summary>The window of the nexus.</summary>
public static class NexusVisits
{
    [Visit("nexus")]
    private static void Nexus(PlaySession play) =>
        play.Open(new NexusTreeDialogContext(play.Battle.Location.Buildings.Get<NexusBuildingModel>().Single(), play.Battle.Location));
}
