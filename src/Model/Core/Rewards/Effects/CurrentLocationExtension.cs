using Murvel.Model.Places;

namespace Murvel.Model.Core;

/// <summary>For the rewards that act on the location where the player is.</summary>
internal static class CurrentLocationExtension
{
    public static LocationModel GetCurrentLocation(this World world) =>
        world.GlobalMap.Current ?? throw new InvalidOperationException("The reward needs a current location.");
}
