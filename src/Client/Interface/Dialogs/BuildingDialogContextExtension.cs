using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

public static class BuildingDialogContextExtension
{
    /// <summary>The one that the window was opened for; without one, where the player is if that can be built on, or else the home.</summary>
    public static LocationModel GetLocation(this BuildingDialogContext? context, GameManager manager)
    {
        var map = manager.RunningWorld.GlobalMap;
        return context?.Location
            ?? (map.Current is { } here && (here.IsBuilderEnabled || manager.Settings.Development.TestBuilderOnAnyLocation)
                ? here
                : map.GetHomeLocation()!);
    }
}
