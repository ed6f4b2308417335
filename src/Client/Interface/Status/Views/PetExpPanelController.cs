/*
 * Fills a bar and a counter from the pet's experience, or shows the maximum mark in place of the
 * counter; the caller must call Show again after a change.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>How much experience a pet has on its way to the next level.</summary>
public sealed class PetExpPanelController : HudPart, ITooltipInfoProvider
{
    [Authored] private ProgressBar _expBar;
    [Authored] private Text _expLabel;
    [Authored] private SceneObject _maxLevelText;

    public void Show(PetModel pet)
    {
        var (fraction, gained, span) = pet.GetExpView();
        _maxLevelText.SetActive(pet.IsMaxCombatLevel);
        // At the highest level there is no counter, yet the bar still gets its fraction.
        _expLabel.ShowText(pet.IsMaxCombatLevel ? null : "ui_slash_counter".ToLocalized((int)gained, (int)span));
        _expBar.Value = fraction;
    }

    public ITooltipModel? GetTooltipModel() =>
        TooltipModel.BuildFromTermText("ui_pet_exp_tooltip_header", "ui_pet_exp_tooltip_desc", World);
}
