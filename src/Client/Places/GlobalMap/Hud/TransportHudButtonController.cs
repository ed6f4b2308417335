using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;

namespace Murvel.Client.Places;

/// <summary>Stands for the mount, for players who have one.</summary>
public sealed class TransportHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Player.Transport.IsActive);
}

/// <summary>Looks into the wagon from wherever the player is.</summary>
public sealed class WagonHudButtonController : HudButtonController
{
    private ContainerBuildingModel? Wagon => Player.Wagon.GetWagonBuilding();

    protected override void UpdateState() => SetWanted(Wagon is { } wagon && !wagon.IsUnderConstruction());

    protected override DialogContext? CreateDialogContext() =>
        Wagon is { } wagon ? LootDialogContext.ForBuilding(WagonDialog.Id, wagon, World.GlobalMap.GetHomeLocation()) : null;
}
