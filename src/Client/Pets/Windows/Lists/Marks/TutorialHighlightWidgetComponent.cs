/*
 * Moves the tutorial's pointer to the first cell whose pet matches the context, and takes it off
 * all the others.
 */
namespace Murvel.Client.Pets;

/// <summary>Lets the tutorial point at one cell.</summary>
public sealed class TutorialHighlightWidgetComponent : PetListWidgetComponent
{
    /// <summary>
    /// The default context matches no pet, so target is null and each cell is switched off.
    /// </summary>
    public override void Hide() => SetTutorialHighlight(default);

    public override void SetTutorialHighlight(PetTutorialHighlightContext context)
    {
        var target = Cells.Find(cell => cell is IPetTutorialHighlightCell { Model: { } pet } && context.Matches(pet));
        foreach (var cell in Cells.OfType<IPetTutorialHighlightCell>())
            cell.SetTutorialHighlight(
                cell == target, context.LocalizationId, context.TextPosition, cell == target ? context.SpeakerIcon : null);
    }
}
