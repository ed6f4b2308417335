namespace Murvel.Client.Interface;

/// <summary>What the player is asked to confirm.</summary>
public enum DeleteAccountDialogState
{
    ResetProgress,
    DeleteAccount,
}
