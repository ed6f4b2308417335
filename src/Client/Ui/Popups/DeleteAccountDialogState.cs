namespace Murvel.Client.Ui.Popups;

/// <summary>What the player is asked to confirm.</summary>
public enum DeleteAccountDialogState
{
    ResetProgress,
    DeleteAccount,
}
