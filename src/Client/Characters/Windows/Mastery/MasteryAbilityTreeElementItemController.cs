/*
 * Adds up the levels of an element's abilities and shows them against the highest possible sum, as
 * a fraction and as a bar. The numbers are worked out in Show, so a changed level appears when
 * Show is called again.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>How many of an element's levels the player has.</summary>
public sealed class MasteryAbilityTreeElementItemController : HudPart, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _levelCount;
    [Authored] private ProgressBar _progressBar;

    public void Show(ElementDescription element)
    {
        var gained = element.MasteryAbilities.Sum(Player.MasteryAbilities.GetAbilityLevel);
        // With 4 abilities of at most 10 levels the total is 40, and 10 gained levels fill a
        // quarter of the bar. An element without abilities has a total of 0, which is why the bar
        // divides by at least 1.
        var total = element.MasteryAbilities.Count * References.MasteringSystem.MaxAbilityLevel.Level;
        _icon.SetSprite(element.IconRhombus);
        _name.Term = element.View.MasteryTreeName;
        _levelCount.ShowFraction(gained, total);
        (_progressBar.Value, _progressBar.Color) = ((float)gained / Math.Max(1, total), element.Color.AsColor());
    }
}
