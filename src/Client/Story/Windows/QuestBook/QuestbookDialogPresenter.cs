/*
 * Asks the dialogs manager for a fullscreen dialog, with the quest as its context; CanShow adds no
 * condition of its own.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Opens the book at a quest that has moved on.</summary>
public sealed class QuestbookDialogPresenter(GameManager manager, Quest quest) : IDialogPresenter
{
    public bool CheckActive() => manager.DialogsManager.GetFullscreenDialog() is BattlepassDialog;

    public bool CanShow() => true;

    public void Show() => manager.DialogsManager.ShowFullscreenDialog(new QuestBookDialogContext(quest));
}
