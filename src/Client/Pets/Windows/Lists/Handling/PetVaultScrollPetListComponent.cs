using Murvel.Client.Interface;

namespace Murvel.Client.Pets;

/// <summary>The same for the vault beside a window, which is there only once the window shows.</summary>
public sealed class PetVaultScrollPetListComponent(DialogPanelController dialog)
    : ScrollRectPetListComponent(() => dialog.PetVaultPanelController.VaultScroll);
