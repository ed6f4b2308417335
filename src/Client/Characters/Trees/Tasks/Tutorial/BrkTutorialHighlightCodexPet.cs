/*
 * The first Highlight call runs Begin, which opens the book at the species and remembers it, its
 * page and its highlight. Later calls only compare the page and look for the info dialog. OnEnd
 * clears the species, which makes the next run begin afresh.
 */
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens the codex at a species and points at it until its page is opened. Fails when the player turns the page.</summary>
public sealed class BrkTutorialHighlightCodexPet : HighlightTask
{
    public SharedString codexRecordId = new();
    public SharedBool checkRankUp = new();
    public TextPosition textPosition;

    private TutorialUiHighlight? _selectedHighlight;
    /// <summary>
    /// Null means that Begin has yet to succeed in finding a species; Highlight relies on this.
    /// </summary>
    private PetCodexRecordDescription? _codexPet;
    private int _currentPageIndex;

    public override void OnEnd()
    {
        _selectedHighlight?.SetEnabledWithText(false, null);
        (_selectedHighlight, _codexPet) = (null, null);
    }

    protected override BehaviorStatus Highlight(string? icon)
    {
        var dialogs = Context.GameManager.DialogsManager;
        // The order matters: the book must exist before Begin uses it, and Begin must set the page
        // before it is compared. If the book was opened at page 3 and now shows 4, the task fails.
        if (dialogs.Find<CodexBookDialog>() is not { } book || (_codexPet is null && !Begin(book, icon))
            || book.CurrentPageIndex != _currentPageIndex)
            return BehaviorStatus.Failure;

        return dialogs.Find<CodexBookPetInfoDialog>()?.CheckCurrent(_codexPet!) == true ? BehaviorStatus.Success : BehaviorStatus.Running;
    }

    private bool Begin(CodexBookDialog book, string? icon)
    {
        // An empty id skips this check and leaves the choice to the codex lookup below.
        if (!codexRecordId.IsEmpty() && Context.References.CodexRecords.Find(codexRecordId) is null)
            return this.Reject($"BehaviorDesigner: BrkTutorialHighlightCodexPet wrong codex record id:{codexRecordId.Value} is not exist");

        var codex = Context.Player.Codex.Pets;
        if (codex.GetTutorialReadyToRankUpPet(codexRecordId.Value) is not { } species || (checkRankUp.Value && !codex.CanRankUp(species)))
            return false;

        // Must come before CurrentPageIndex is read, since that index is what later calls compare
        // with.
        book.OpenPage(species);
        if (book.CurrentPageIndex < 0)
            return this.Reject(
                $"BehaviorDesigner: BrkTutorialHighlightCodexPet codex book dialog current page index is invalid: {book.CurrentPageIndex}");

        (_codexPet, _currentPageIndex, _selectedHighlight) = (species, book.CurrentPageIndex, book.GetTutorialHighlight(species));
        _selectedHighlight?.SetEnabledWithText(true, localizationId.Value, textPosition, forceTop: true, icon);
        return _selectedHighlight is not null;
    }
}
