namespace Murvel.Client.Ui.Dialogs;

/// <content>The panels that share the screen with windows that ask for them: the backpack and the pets.</content>
public sealed partial class FullscreenDialogHost
{
    [Authored] private BackpackPanelController _backpackPanel;

    public BackpackPanelController BackpackPanel => _backpackPanel;

    private void InitSidePanels()
    {
        _backpackPanel.Init(_manager!);
        // Awaits PetVaultPanelController: an authored field, and Init; the same for PocketPetPanelController.
    }

    private void DisposeSidePanels()
    {
        _backpackPanel.Hide();
        // Awaits PetVaultPanelController: Dispose; the same for PocketPetPanelController.
    }

    private void ShowSidePanels(DialogPanelController window)
    {
        window.Backpack = _backpackPanel;
        if (window.RequireBackpack)
            _backpackPanel.Show();
        // Awaits PetVaultPanelController: hand it to the window, Show on RequirePetVault; PocketPetPanelController on RequirePocketPets.
    }

    private void HideSidePanels(DialogPanelController window)
    {
        if (window.RequireBackpack)
            _backpackPanel.Hide();
        // Awaits PetVaultPanelController: Hide on RequirePetVault; PocketPetPanelController on RequirePocketPets.
    }
}
