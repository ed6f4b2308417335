/*
 * Shows the result of a merge from the context it is opened with, and returns to the merge window
 * on either button. The context arrives in TrySetContext, is shown in OnShow, and is dropped in
 * OnHide.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Celebrates a pet's new rank, and leads back to the window in which it was bought.</summary>
[TypeKey<DialogController>(PetMergeCompleteDialog.Id)]
public sealed class PetMergeCompleteDialog : DialogPanelController
{
    public const string Id = "pet_merge_complete";

    [Authored] private PetMergeCompletePanel _mergeCompletePanel;
    [Authored] private Button _closeButton;
    [Authored] private Button _okButton;

    private PetMergeCompleteDialogContext? _context;

    public override bool ShowRightPanel => false;

    public override bool ShowLeftPanel => false;

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another type is accepted too, but leaves the field null; OnShow then fills
        // in nothing.
        _context = context as PetMergeCompleteDialogContext;
        return true;
    }

    protected override void OnInit()
    {
        _mergeCompletePanel.Init(_manager);
        Listen(_closeButton, nameof(Button.Clicked), OnNativeReturn);
        Listen(_okButton, nameof(Button.Clicked), OnNativeReturn);
    }

    protected override void OnDispose() => _mergeCompletePanel.Dispose();

    protected override void OnShow()
    {
        if (_context is not null)
            _mergeCompletePanel.Show(_context);
    }

    protected override void OnHide()
    {
        _mergeCompletePanel.Hide();
        _context = null;
    }

    protected override void OnNativeReturn()
    {
        _manager.SoundManager.PlayClickSound();
        // The new context is built before the call, and so before a hide can clear _context. The
        // better pet is selected if there is one, else the source pet; without a context all three
        // are null.
        _manager.DialogsManager.ShowFullscreenDialog(
            new PetLevelingDialogContext(
                PetMergeDialog.Id, _context?.Building, _context?.Location, _context?.BetterPet ?? _context?.SourcePet));
    }
}
