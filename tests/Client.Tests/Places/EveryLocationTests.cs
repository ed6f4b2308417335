/*
 * Travels into each distinct location layout and checks that what the model holds also has its
 * counterpart in the scene, and that the character stands on the ground and can leave. The routes
 * are drawn from the game's content, so a new layout with a route gets its test case without a
 * change here.
 */
using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class EveryLocationTests
{
    /// <summary>One route into each layout.</summary>
    public static TheoryData<string> Routes =>
    [
        .. TestContent.References.NavigationMapRoutes.Values
            .Where(route => route.GetTargetLocation() is { LastVersionLocation: not null })
            .DistinctBy(route => route.GetTargetLocation().LastVersionLocation)
            .Select(route => route.Id),
    ];

    [Theory]
    [MemberData(nameof(Routes))]
    public void AllHasAViewAndThePlayerCanWalkOut(string route)
    {
        using var play = PlaySession.AtHome().Travel(route).Pass(1).Picture(route);
        var location = play.Battle.LocationController;
        var model = play.Battle.Location;

        Assert.All(model.ResourceObjects.ToList(), resource => Assert.NotNull(location.GetResourceController(resource)));
        Assert.All(model.LootObjects.GetValues(), loot => Assert.NotNull(location.FindLootObject(loot)));
        // Snapping an entrance to the navigation mesh may move it by about 1 in the plane; farther
        // off, nobody could walk from it. The id tells which entrance failed.
        Assert.All(location.Entrances, entrance => Assert.True(
            play.Game.PathfindingManager.SnapOnNavMesh(entrance.Position).IsInRangeXZ(entrance.Position, 1), entrance.Entrance.Id));
        Assert.InRange(play.Character.Position.Y - location.LocationTerrain.SampleTerrain1(play.Character.Position), -0.3, 2.2);
        // One exit within reach is enough, and a location without exits passes.
        Assert.True(location.Routes.Count == 0 || location.Routes.Exists(exit => CanReach(exit.Transform.Position)));

        bool CanReach(Vector3 place) =>
            play.Game.PathfindingManager.GetAccessiblePointOnNavMesh(play.Character.Position, place).IsInRangeXZ(place, 4);
    }
}
