/*
 * Opens as a modal dialog with the tokens passed to it, and offers a way on to the mastery tree.
 * Callers use the Show that takes tokens, which opens the dialog and then fills the list. The
 * button closes it and opens the stats window at the tree.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Lists the tokens that were just gained, and leads to where they are spent.</summary>
[TypeKey<DialogController>("mastery_token_reward")]
public sealed class MasteryTokenRewardDialog : ModalDialogController
{
    [Authored] private MasteryTokenList _masteryTokenItems;
    [Authored] private Button _openMasteringTreeDialogButton;

    public void Show(Dictionary<MasteryTokenDescription, int> tokens)
    {
        Show();
        // No gold and no cost are passed, so there is no gold cell and no amount is marked as
        // missing.
        _masteryTokenItems.Show(_manager, tokens);
    }

    protected override void OnInit() => Listen(_openMasteringTreeDialogButton, nameof(Button.Clicked), OpenTree);

    protected override void OnShow() { }

    protected override void OnHide() { }

    private void OpenTree()
    {
        _manager.SoundManager.PlayClickSound();
        // Closed first, so that it isn't left open over the fullscreen dialog.
        Hide();
        _manager.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(MasteryAbilityTreeDialog.Id));
    }
}
