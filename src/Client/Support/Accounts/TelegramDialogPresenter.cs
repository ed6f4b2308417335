/*
 * Forwards the sign-in's dialog request to a game window and turns its progress flag into an entry
 * in the maintenance list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>Shows the messenger's sign-in in the game's windows.</summary>
public sealed class TelegramDialogPresenter(GameManager manager) : ITelegramDialog
{
    public void Show(string requestGuid, Action<bool> onResult) =>
        manager.DialogsManager.Get<TelegramSocialDialog>()!.Show(requestGuid, onResult);

    public void SetInProgress(bool inProgress)
    {
        // Adding and removing use the same use case, so a true call needs a matching false.
        var auth = manager.IngameMaintenance.UseCases.TelegramAuth;
        if (inProgress)
            manager.IngameMaintenance.AddActionInProgress(auth, delay: 0);
        else
            manager.IngameMaintenance.RemoveActionInProgress(auth);
    }
}
