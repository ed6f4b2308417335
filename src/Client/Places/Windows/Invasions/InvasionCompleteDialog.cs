/*
 * Reports the running invasion's statistics in four sections: the outcome, the invaders beaten,
 * the workers who survived and the stacks that were stolen. OnInit builds the two cell lists that
 * OnShow later fills, so it has to run first, and OnDispose releases them. Each section sets both
 * its shown and its hidden state, so the dialog can be opened again after a different result.
 * Hiding it tells the player's invasion to try to end its results stage.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>How a raid has ended: who was beaten, which workers came through, and what is gone. Closing it ends the raid.</summary>
[TypeKey<DialogController>("invasion_complete")]
public sealed class InvasionCompleteDialog : ModalDialogController
{
    [Authored] private SceneObject _neutralHeaderPanel;
    [Authored] private SceneObject _victoryHeaderPanel;
    [Authored] private SceneObject _defeatHeaderPanel;
    [Authored] private Image _glow;
    [Authored] private Text _descriptionLabel;
    [Authored] private Text _attackersDescriptionLabel;
    [Authored] private SceneObject _beatAmountPanel;
    [Authored] private Text _beatAmount;
    [Authored] private Text _beatTotalAmount;
    [Authored] private SceneObject _survivedPetsRoot;
    [Authored] private SceneObject _survivedPetsScroll;
    [Authored] private SceneObject _survivedPetsContainer;
    [Authored] private InvasionPetCell _petCellPrefab;
    [Authored] private Text _survivedTitleLabel;
    [Authored] private Image _survivedBackground;
    [Authored] private SceneObject _stolenItemsRoot;
    [Authored] private SceneObject _stolenItemsContainer;
    [Authored] private InvasionLostItemView _lostItemPrefab;
    [Authored] private Color _neutralStateColor;
    [Authored] private Color _victoryStateColor;
    [Authored] private Color _defeatStateColor;

    private InstantiableUiList<InvasionPetCell> _survivedPets = null!;
    private InstantiableUiList<InvasionLostItemView> _stolenItems = null!;

    /// <summary>
    /// Looked up anew at each use, so no section keeps statistics of an earlier invasion.
    /// </summary>
    private InvasionStatisticsModel Statistics => _manager.RunningPlayer.Invasion.StatisticsModel;

    protected override void OnInit()
    {
        _survivedPets = new(_petCellPrefab, _survivedPetsContainer, _manager);
        _stolenItems = new(_lostItemPrefab, _stolenItemsContainer, _manager);
    }

    protected override void OnDispose()
    {
        _survivedPets.Dispose();
        _stolenItems.Dispose();
    }

    protected override void OnShow()
    {
        ShowOutcome();
        ShowInvaders();
        ShowSurvivors();
        ShowStolenItems();
    }

    /// <summary>
    /// Without a player there is nothing to end, and hiding does only that.
    /// </summary>
    protected override void OnHide() => _manager.Player?.Invasion.TryEndInvasionResults();

    /// <summary>
    /// The first match wins: a dead player means defeat even if no attacker escaped, and otherwise
    /// a single escaped attacker is enough for the neutral outcome instead of victory.
    /// </summary>
    private void ShowOutcome()
    {
        (var header, _glow.Color, _descriptionLabel.Term) =
            Statistics.PlayerDied ? (_defeatHeaderPanel, _defeatStateColor, "ui_invasion_defeat_description")
            : Statistics.GetEscapedAttackersCount() > 0 ? (_neutralHeaderPanel, _neutralStateColor, "ui_invasion_completed_description")
            : (_victoryHeaderPanel, _victoryStateColor, "ui_invasion_victory_description");
        // Visits all three headers, so that one left active by an earlier showing is switched off.
        foreach (var panel in (ReadOnlySpan<SceneObject>)[_neutralHeaderPanel, _victoryHeaderPanel, _defeatHeaderPanel])
            panel.SetActive(panel == header);
    }

    private void ShowInvaders()
    {
        var count = Statistics.RegisteredAttackers.Count;
        // With 5 registered and 2 escaped this is 3, shown against a total of 5. With all 5
        // escaped it is 0, which hides the amounts and changes the text.
        var beaten = count - Statistics.GetEscapedAttackersCount();
        _beatAmountPanel.SetActive(beaten > 0);
        _beatAmount.SetNumber(beaten);
        _beatTotalAmount.SetNumber(count);
        _attackersDescriptionLabel.SetLocalizedText(
            beaten > 0 ? "ui_invasion_invaders".ToLocalized(Statistics.AttackersAverageLevel) : "ui_invasion_noone_beat".ToLocalized());
    }

    private void ShowSurvivors()
    {
        var workers = _manager.RunningPlayer.Pets.PetWorkers.WorkersList;
        var survivors = workers.FindAll(pet => !Statistics.WoundedPets.Contains(pet.CharacterModel.InstanceId));
        // Cells appear only for a mixed result: of 4 workers with 1 wounded, 3 are listed. If none
        // or all were wounded, the title says so instead; without workers the whole section is
        // hidden.
        var listsThem = Statistics.WoundedPets.Count > 0 && survivors.Count > 0;
        _survivedPetsRoot.SetActive(workers.Count > 0);
        _survivedPetsScroll.SetActive(listsThem);
        // Called as a static method because the list's own Reverse would reorder it in place and
        // return nothing. The last worker comes first.
        _survivedPets.Fill(listsThem ? Enumerable.Reverse(survivors) : [], static (cell, pet) => cell.Setup(pet));
        _survivedTitleLabel.Owner.SetActive(!listsThem);
        (_survivedTitleLabel.Term, _survivedTitleLabel.Color) =
            survivors.Count > 0 ? ("ui_invasion_all_survived", _victoryStateColor) : ("ui_invasion_noone_survived", _defeatStateColor);
        // The title's colour is set even while the title is hidden. There are survivors then, so
        // the background behind the cells gets the victory colour.
        _survivedBackground.SetColorWithSaveAlpha(_survivedTitleLabel.Color);
    }

    private void ShowStolenItems()
    {
        // Stacks of dead attackers are left out, while the additional ones count regardless of who
        // lives. Equal items aren't merged: two thieves with the same item give two entries.
        var stolen = Statistics.RegisteredAttackers.Values.Where(static attacker => !attacker.IsDead)
            .SelectMany(static attacker => attacker.StolenStacks).Concat(Statistics.AdditionalStolenStacks).ToList();
        var items = _manager.RunningWorld.References.InventoryStacks;
        _stolenItemsRoot.SetActive(stolen.Count > 0);
        // A null id is replaced because a dictionary lookup throws on a null key. A stack with an
        // unknown id still shows its amount, with a null sprite.
        _stolenItems.Fill(stolen, (view, stack) => view.Setup(items.GetValueOrDefault(stack.StackId ?? "")?.Sprite, stack.Amount));
    }
}
