using Murvel.Platform.Stages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Interface;

/// <summary>Which windows are open, and which of them the player can use.</summary>
public sealed partial class DialogsManager
{
    public bool HasDialogs => FullscreenDialogHost?.Current is not null || _currentModalDialogs.Count > 0;

    public bool HasDialogBelowTopmost => _currentModalDialogs.Count > (FullscreenDialogHost?.Current is null ? 1 : 0);

    public ModalDialogController? GetTopmostModalDialog() => _currentModalDialogs.Count > 0 ? _currentModalDialogs[^1] : null;

    public DialogPanelController? GetFullscreenDialog() => FullscreenDialogHost?.Current;

    public DialogController? GetTopmostDialog() => (DialogController?)GetTopmostModalDialog() ?? GetFullscreenDialog();

    /// <summary>Called by the window that opened.</summary>
    public void OnDialogShown(DialogController? dialog)
    {
        GetTopmostModalDialog()?.SetInteractible(false);
        _manager?.SceneController?.UiController.SetInteractible(false);
        _manager?.UiManager.TooltipsController.Hide();
        if (dialog is ModalDialogController modal)
        {
            _currentModalDialogs.Add(modal);
            modal.SetInteractible(true);
            modal.Owner.Index = _dialogsRoot.Children.Count;
        }
        RefreshHost();

        // What a fullscreen window selected while it opened stays.
        if (dialog is null || Stage.Ui.Selected?.IsWithin(dialog.Owner) != true)
            Stage.Ui.Select(null);
    }

    /// <summary>Called by the window that closed; the fullscreen host names none.</summary>
    public void OnDialogHidden(DialogController? dialog)
    {
        if (dialog is ModalDialogController modal)
            _currentModalDialogs.Remove(modal);
        GetTopmostModalDialog()?.SetInteractible(true);
        RefreshHost();
        _manager?.UiManager.TooltipsController.Hide();
        if (HasDialogs)
            return;
        _manager?.SceneController?.UiController.SetInteractible(true);
        _manager?.GamepadManager.GamepadNavigation.SetContext(null);
    }

    /// <summary>Gives the back key to the topmost window; false if none is open.</summary>
    public bool HandleNativeReturn()
    {
        if (_manager?.UiManager.TooltipsController.Shown is { TakesBackKey: true } tooltip)
            tooltip.Hide();
        else if (GetTopmostModalDialog() is { } modal)
            modal.NativeReturn();
        else if (FullscreenDialogHost is { Current: not null })
            FullscreenDialogHost.NativeReturn();
        else
            return false;
        return true;
    }

    /// <summary>Messages that end the game stay, with all below them.</summary>
    public void CloseAllModalDialogs()
    {
        while (GetTopmostModalDialog() is { } modal)
        {
            if (modal is BanDialog || (modal is SystemMessageDialog && _isSessionExpiredState))
                return;
            modal.Hide();
        }
    }

    public void CloseAllDialogs()
    {
        CloseAllModalDialogs();
        FullscreenDialogHost?.Hide();
    }

    /// <param name="reason">The server's texts for the notice, if it gave any.</param>
    public void SetSessionExpiredState(RawNode? reason)
    {
        _isSessionExpiredState = true;
        Get<SystemMessageDialog>()?.ShowSessionExpired(reason);
    }

    public void SetUserBannedState(string uid)
    {
        _isSessionExpiredState = true;
        Get<BanDialog>()?.Show(uid);
    }

    private void RefreshHost() =>
        FullscreenDialogHost?.SetInteractible(_currentModalDialogs.Count == 0 && FullscreenDialogHost.Current is not null);
}
