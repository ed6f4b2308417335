/*
 * Opens and closes the shared panels according to the Require flags of a window. The host's Init
 * runs InitSidePanels once _manager is set; later its Show calls ShowSidePanels before handing the
 * panels to the window, and its Hide calls HideSidePanels with the window that closes. On a swap
 * the old window's panels are hidden first, so a backpack that both need is hidden and shown
 * again.
 */
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <content>The panels that share the screen with windows that ask for them: the backpack and the pets.</content>
public sealed partial class FullscreenDialogHost
{
    [Authored] private BackpackPanelController _backpackPanel;
    [Authored] private PetVaultPanelController _petVaultPanel;
    [Authored] private PocketPetPanelController _pocketPetPanel;

    public BackpackPanelController BackpackPanel => _backpackPanel;

    private void InitSidePanels()
    {
        _backpackPanel.Init(_manager!);

        // Windows that need no game can be shown without one.
        if (_manager!.World is null)
            return;
        _petVaultPanel.Init(_manager!);
        _pocketPetPanel.Init(_manager!);
    }

    private void DisposeSidePanels()
    {
        _backpackPanel.Hide();
        _petVaultPanel.Dispose();
        _pocketPetPanel.Dispose();
    }

    private void ShowSidePanels(DialogPanelController window)
    {
        if (window.RequireBackpack)
            _backpackPanel.Show();
        if (window.RequirePetVault)
            _petVaultPanel.Show();
        if (window.RequirePocketPets)
            _pocketPetPanel.Show();
    }

    /// <summary>
    /// The flags must read the same here as they did in ShowSidePanels, or a panel that was opened
    /// would stay on screen.
    /// </summary>
    private void HideSidePanels(DialogPanelController window)
    {
        if (window.RequireBackpack)
            _backpackPanel.Hide();
        if (window.RequirePetVault)
            _petVaultPanel.Hide();
        if (window.RequirePocketPets)
            _pocketPetPanel.Hide();
    }
}
