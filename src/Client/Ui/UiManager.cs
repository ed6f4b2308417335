using Murvel.Client.Core;
using Murvel.Client.Ui.Notices;

namespace Murvel.Client.Ui;

/// <summary>Holds what all windows share and what lies over them.</summary>
public sealed class UiManager : ManagerBase
{
    [Authored] private NotifyManager _notifyManager;

    public NotifyManager NotifyManager => _notifyManager;

    public void Init()
    {
        NotifyManager.Init();
        // Awaits TooltipsController: give it a root here, and Init.
        // Awaits InventoryViewModel: create the shared one, and the WarehouseViewModel.
        // Awaits DragAndDropCellController: keep it here, with the one for pets.
        // Awaits RuntimeCheatsHost: Init, with the displays of performance.
    }
}
