namespace Murvel.Client.Ui.Dialogs;

/// <content>The panels that share the screen with windows that ask for them: the backpack and the pets.</content>
public sealed partial class FullscreenDialogHost
{
    private void InitSidePanels()
    {
        // Awaits BackpackPanelController: an authored field, and Init.
        // Awaits PetVaultPanelController: an authored field, and Init; the same for PocketPetPanelController.
    }

    private void DisposeSidePanels()
    {
        // Awaits BackpackPanelController: dispose its slots, then the panel.
        // Awaits PetVaultPanelController: Dispose; the same for PocketPetPanelController.
    }

    private void ShowSidePanels(DialogPanelController window)
    {
        // Awaits BackpackPanelController: hand it to the window; on RequireBackpack bind its slots, Show, hints to Mode.Other; ResetToDefault of the health bar.
        // Awaits PetVaultPanelController: hand it to the window, Show on RequirePetVault; PocketPetPanelController on RequirePocketPets.
    }

    private void HideSidePanels(DialogPanelController window)
    {
        // Awaits BackpackPanelController: on RequireBackpack dispose its slots, then Hide.
        // Awaits PetVaultPanelController: Hide on RequirePetVault; PocketPetPanelController on RequirePocketPets.
    }
}
