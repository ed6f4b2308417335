/*
 * Finds one pet in an open dialog, lights up its cell with a text bubble and waits until that pet
 * is selected. HighlightTask resolves the speaker icon on each update and then calls Highlight,
 * which gets the pet from FindPet, keeps it with its cell, and reports Running until CheckSelected
 * holds. Subclasses supply the pet, the bubble and, through IsDone, a further condition for
 * success. OnEnd turns the highlight off and empties both fields, so that the next run searches
 * anew.
 */
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at a pet in a window beside the vault until the player has selected it.</summary>
public abstract class VaultPetHighlightTask<TDialog> : HighlightTask where TDialog : PetVaultDialog
{
    public SharedString protoPetId = new();

    /// <summary>
    /// Kept from the first update that finds a pet, so that the target stays the same while the
    /// task runs, even if another pet becomes the first ready one.
    /// </summary>
    private PetModel? _pet;
    private IPetTutorialHighlightCell? _cell;

    protected abstract (string? Term, TextPosition Position) Bubble { get; }

    public override void OnEnd()
    {
        _cell?.SetTutorialHighlight(false, null, default, null);
        (_pet, _cell) = (null, null);
    }

    protected abstract PetModel? FindPet(TDialog dialog);

    protected virtual bool IsDone(TDialog dialog, PetModel selected) => true;

    protected sealed override BehaviorStatus Highlight(string? icon)
    {
        if (Context.GameManager.DialogsManager.Find<TDialog>() is not { } dialog)
            return BehaviorStatus.Failure;

        if (_pet is null)
        {
            _pet = FindPet(dialog);
            _cell = _pet is null ? null : dialog.GetPetTutorialHighlightCell(_pet);
            _cell?.SetTutorialHighlight(true, Bubble.Term, Bubble.Position, icon);
        }
        if (_pet is null || _cell is null)
            return BehaviorStatus.Failure;
        if (!dialog.CheckSelected(_pet))
            return BehaviorStatus.Running;

        // The highlight does not come back if the player then selects another pet, because _pet is
        // still set and the block that shows it is skipped.
        _cell.SetTutorialHighlight(false, null, default, null);
        return IsDone(dialog, _pet) ? BehaviorStatus.Success : BehaviorStatus.Running;
    }
}

/// <summary>The first that can rank up.</summary>
public sealed class BrkTutorialHighlightMergeDialogPet : VaultPetHighlightTask<PetMergeDialog>
{
    public TextPosition textPosition;

    protected override (string? Term, TextPosition Position) Bubble => (localizationId.Value, textPosition);

    protected override PetModel? FindPet(PetMergeDialog dialog) => dialog.GetFirstReadyToRankUpPet(protoPetId.Value);
}

/// <summary>The first for which there is essence. Without <c>checkStack</c> it never ends by itself.</summary>
public sealed class BrkTutorialHighlightLevelingDialogPet : VaultPetHighlightTask<PetLevelingDialog>
{
    public SharedString sourcePetLocalizationId = new();
    public TextPosition sourcePetTextPosition;

    /// <summary>Of trees from when one pet was spent on another.</summary>
    public SharedString sacrificePetLocalizationId = new();
    public TextPosition sacrificePetTextPosition;

    public SharedBool checkStack = new();

    protected override (string? Term, TextPosition Position) Bubble => (sourcePetLocalizationId.Value, sourcePetTextPosition);

    protected override PetModel? FindPet(PetLevelingDialog dialog) => dialog.GetFirstReadyToLevelUpPet(protoPetId.Value);

    /// <summary>
    /// With checkStack set, selection alone is not enough: the task stays Running until the dialog
    /// has an experience stack to charge for this pet.
    /// </summary>
    protected override bool IsDone(PetLevelingDialog dialog, PetModel selected) =>
        checkStack.Value && dialog.HasExperienceStackToCharge(selected);
}
