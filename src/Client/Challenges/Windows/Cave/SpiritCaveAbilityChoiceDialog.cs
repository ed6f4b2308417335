/*
 * Rolls an offer of cave abilities and teaches the chosen one. OnShow locks the battle UI and
 * rolls; an epic built from two others may first play the merge animation, whose callback leads to
 * the same ShowAbilityChoice as the direct path. Confirming learns the selection and closes the
 * window, and OnHide unlocks the UI and resets both child views.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Offers abilities for the run, of which the player must take one. An epic that grows out of two others is shown first.</summary>
[TypeKey<DialogController>("spirit_cave_ability_choice")]
public sealed class SpiritCaveAbilityChoiceDialog : ModalDialogController
{
    private readonly UiLock _uiLock = new("spirit_cave_ability_choice");
    /// <summary>
    /// Lives as long as this dialog object, so an animation is not repeated for the same epic
    /// within that time.
    /// </summary>
    private readonly HashSet<string> _showedMergeAnimsForAbilities = [];

    [Authored] private SpiritCaveAbilityChoiceController _abilityChoice;
    [Authored] private SpiritCaveAbilityMergeAnimController _mergeAnimation;

    private List<SpiritCaveAbilityDescription> _rolledAbilities = [];

    public override string OpenSound => "";

    private SpiritCaveAbilitiesModel Abilities => _manager.RunningPlayer.SpiritCaveModel.Abilities;

    protected override void OnInit()
    {
        _abilityChoice.Init(_manager);
        _mergeAnimation.Init(_manager);
    }

    protected override void OnShow()
    {
        _manager.BattleController?.BattleUiController.LockUi(_uiLock);
        _rolledAbilities = Abilities.Roll();
        // The first epic of the roll is the one considered, and it needs at least two required
        // abilities. Add stands last, so an id is marked as seen just when its animation is really
        // about to play.
        if (_rolledAbilities.Find(static ability => ability.GetRarity(0) == SpiritCaveAbilityRarity.Epic)
                is { RequiredAbilities: [var left, var right, ..] } ultimate
            && _showedMergeAnimsForAbilities.Add(ultimate.Id))
            _mergeAnimation.Show(Abilities.Get(left).Description, Abilities.Get(right).Description, ultimate, ShowAbilityChoice);
        else
            ShowAbilityChoice();
    }

    protected override void OnHide()
    {
        _manager.BattleController?.BattleUiController.UnlockUi(_uiLock);
        // Also clears the selection, which would otherwise count as the choice for the next offer.
        _abilityChoice.Hide();
        _mergeAnimation.Hide();
    }

    /// <summary>
    /// With a card selected, it is learned and the window closes. With cards but no selection,
    /// nothing happens. With an empty roll the window closes without learning, so the player is not
    /// stuck.
    /// </summary>
    protected override void OnConfirmButtonClick()
    {
        if (_abilityChoice.SelectedItem is { } ability)
            Abilities.Learn(ability, _manager.TsNow.Now);
        else if (_rolledAbilities.Count > 0)
            return;
        base.OnConfirmButtonClick();
    }

    /// <summary>
    /// This and the return handler below are empty, so neither skips the choice.
    /// </summary>
    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void ShowAbilityChoice()
    {
        // Harmless on the direct path, where no animation ran; after a merge it clears the view
        // for the cards.
        _mergeAnimation.Hide();
        _abilityChoice.Show(_rolledAbilities);
    }
}
