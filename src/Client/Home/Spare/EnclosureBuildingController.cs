/*
 * Adds pet warnings to a workbench building's marker, by way of a PetNotifController that runs
 * from attach to dispose if a feeder exists.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Core;

namespace Murvel.Client.Home;

/// <summary>The pen of the pets. Its marker warns when there are none, or too many.</summary>
public sealed class EnclosureBuildingController : WorkbenchBuildingController
{
    private PetNotifController? _notifController;

    protected override void OnAttach()
    {
        base.OnAttach();
        if (World.Player.Pets.Pets.GetPetFeederWorkbenchIfExists() is not { } feeder)
            return;
        _notifController = new PetNotifController(Manager);
        // Listening comes before Start, so that a change raised while starting still reaches the
        // marker.
        Listen(_notifController, nameof(_notifController.NotifsChanged), SetMarker);
        _notifController.Start(feeder);
    }

    /// <summary>
    /// The base marker wins; the pet state counts only when that is null. Without a notifier the
    /// result is null too.
    /// </summary>
    protected override string? GetMarkerKey() => base.GetMarkerKey() ?? _notifController?.EnclosureNotifyState switch
    {
        NotifyIconState.Red => StoppedMarker,
        NotifyIconState.Green => "@GreenExclamationIcon",
        _ => null,
    };

    protected override void OnDispose()
    {
        _notifController?.Stop();
        base.OnDispose();
    }
}
