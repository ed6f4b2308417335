using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A place that is always on the world map.</summary>
public sealed class GlobalMapLocationPointController(GameManager manager, GlobalMapUiController globalMapUiController)
    : GlobalMapPointController(manager, globalMapUiController)
{
    /// <summary>The scene says what a place looks like, and the design data where it lies.</summary>
    public override void Init(GlobalMapLocationDescription locationDescription, GlobalMapLocationPointContainer container)
    {
        var world = Manager.RunningWorld;
        container.Transform.Position = world.GlobalMapMovement.DistanceCalculator.GetLocationPoint(locationDescription).Position;
        base.Init(locationDescription, container);
        if (locationDescription.TimerResource.Length > 0 && world.Player.Resources.TryGetValue(locationDescription.TimerResource, out var end))
            container.SetTimer(end.Amount, locationDescription.TimerFormat);
    }
}
