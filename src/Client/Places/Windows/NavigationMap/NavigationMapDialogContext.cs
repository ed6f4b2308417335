using Murvel.Client.Interface;

namespace Murvel.Client.Places;

/// <summary>Opens the map of the island.</summary>
/// <param name="teleportationMode">It offers teleports.</param>
/// <param name="teleportationAction">They cost nothing, and take a moment's preparation.</param>
public sealed class NavigationMapDialogContext(bool teleportationMode, bool teleportationAction) : DialogContext(NavigationMapDialog.Id)
{
    public bool TeleportationMode => teleportationMode;

    public bool TeleportationAction => teleportationAction;
}
