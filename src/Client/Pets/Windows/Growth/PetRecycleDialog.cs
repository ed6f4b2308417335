/*
 * Collects pets in a list of marks, from which UpdateView redraws the highlights, buttons, token
 * totals and confirmation summary. The handlers change that list or the panel flag first and then
 * call UpdateView, directly or through ShowConfirmation. While the confirmation is open it takes
 * the place of the selected pet's details. RecycleMarkedPets gives up all marked pets and opens
 * the reward dialog, and hiding the dialog forgets the marks.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Lets the player mark pets, see what they would bring, and give them all up for mastery tokens.</summary>
[TypeKey<DialogController>(PetRecycleDialog.Id)]
public sealed class PetRecycleDialog : PetChamberDialog
{
    public const string Id = "pet_recycling";

    private static readonly string[] LowPetRating = ["B", "C", "D"];

    [Authored] private SceneObject _murvelPanel;
    [Authored] private MasteryTokenList _masteryTokenItems;
    [Authored] private Button _markForRecycleButton;
    [Authored] private Button _unmarkFromRecycleButton;
    [Authored] private Button _confirmationPanelOpenButton;
    [Authored] private Text _confirmationPanelOpenLabel;
    [Authored] private SceneObject _confirmationPanel;
    [Authored] private Text _confirmationText;
    [Authored] private MasteryTokenList _confirmationPanelMasteryTokenItems;
    [Authored] private SceneObject _markedRoot;
    [Authored] private PetRecyclePanelVaultCell _markedPrefab;
    [Authored] private Button _recycleButton;

    private readonly List<PetModel> _petsMarkedForRecycling = [];
    /// <summary>
    /// Feeds the summary list, and holds pets only while the confirmation panel is open.
    /// </summary>
    private readonly ObservablePetModels _summaryModels = new();
    private PetListWidget _summary = null!;
    private bool _needShowConfirmationPanel;

    protected override PetVaultControls Controls => PetVaultControls.AddLowRating | PetVaultControls.RemoveAll;

    protected override bool ShowsHunger => true;

    /// <summary>
    /// Choosing a pet in the list closes the confirmation, so that the pet's own details can be
    /// seen.
    /// </summary>
    protected override PetListWidget BuildList() =>
        BuildChamberList("ui_elemental_mastery_murvel_list", _ => ShowConfirmation(false)).AddRecyclableHighlight();

    protected override void OnInit()
    {
        base.OnInit();
        _summary = new PetListWidget().UseInstantiablePetCellsView(_markedPrefab, _markedRoot).UseCustomPetsModel(_summaryModels)
            .AddTutorialHighlight().AddRecyclableHighlight().Init(_manager);
        Listen(_markForRecycleButton, nameof(Button.Clicked), WithClick(() => MarkPetForRecycling(SelectedPet)));
        Listen(_unmarkFromRecycleButton, nameof(Button.Clicked), WithClick(() => UnmarkPetFromRecycling(SelectedPet)));
        Listen(_confirmationPanelOpenButton, nameof(Button.Clicked), WithClick(() => ShowConfirmation(true)));
        Listen(_recycleButton, nameof(Button.Clicked), WithClick(RecycleMarkedPets));
    }

    protected override void OnDispose()
    {
        _summary.Dispose();
        base.OnDispose();
    }

    protected override void OnShow()
    {
        _summary.Show();
        base.OnShow();
        ListenWhileShown(Vault.AddLowRatingButton, nameof(Button.Clicked), WithClick(MarkLowRatingPets));
        ListenWhileShown(Vault.RemoveAllButton, nameof(Button.Clicked), WithClick(UnmarkAll));
    }

    protected override void OnHide()
    {
        _petsMarkedForRecycling.Clear();
        _summary.Hide();
        base.OnHide();
    }

    protected override void UpdateView()
    {
        // An open confirmation makes the pet count as null here, which hides its showcase and
        // panel without touching the selection itself.
        var (marked, pet) = (_petsMarkedForRecycling, _needShowConfirmationPanel ? null : SelectedPet);
        // Serves as the reason for blocking two buttons; null unblocks them.
        var noneMarked = marked.Count == 0 ? "ui_pet_recycle_none_marked".ToLocalized() : null;
        PetList.RefreshRecycleHighlights(marked);
        Vault.AddLowRatingButton.Owner.SetActive(Pets.Pets.AllPets.Count > 0);
        // Also blocked when every pet that qualifies is already marked, since CanAddLowRatingPet
        // refuses marked ones.
        Vault.AddLowRatingButton.SetBlocked(Pets.Pets.AllPets.Exists(CanAddLowRatingPet) ? null : "ui_pet_recycle_none_low".ToLocalized());
        Vault.RemoveAllButton.SetBlocked(noneMarked);

        _showcase.Show(pet);
        // The flag has to be checked as well, because the pet is null during a confirmation even
        // when one is selected.
        _noMurvelPanel.SetActive(pet is null && !_needShowConfirmationPanel);
        _murvelPanel.SetActive(pet is not null);
        _masteryTokenItems.Show(_manager, World.Player.GetRecycleYield(pet is null ? [] : [pet]));
        // With no pet, Contains finds nothing and the marking button is the one switched on;
        // MarkPetForRecycling then ignores the null.
        _markForRecycleButton.Owner.SetActive(!marked.Contains(pet!));
        _unmarkFromRecycleButton.Owner.SetActive(marked.Contains(pet!));
        _confirmationPanelOpenLabel.SetLocalizedText("ui_pet_recycle_marked".ToLocalized(marked.Count));
        _confirmationPanelOpenButton.SetBlocked(noneMarked);

        _confirmationPanel.SetActive(_needShowConfirmationPanel);
        // Passes a new list, not the live marks, so that clearing or adding marks later can't
        // change the summary behind its back.
        _summaryModels.SetPetModels(_needShowConfirmationPanel ? [.. marked] : []);
        _summary.RefreshRecycleHighlights(marked);
        _confirmationText.SetLocalizedText("ui_pet_recycle_summary".ToLocalized(marked.Count));
        _confirmationPanelMasteryTokenItems.Show(_manager, World.Player.GetRecycleYield(marked));
    }

    private Action WithClick(Action action) => () =>
    {
        _manager.SoundManager.PlayClickSound();
        action();
    };

    /// <summary>
    /// Favourites are left out of bulk marking only; the player can still mark one by hand. Leaving
    /// out marked pets keeps AddRange from adding anyone twice.
    /// </summary>
    private bool CanAddLowRatingPet(PetModel pet) =>
        !pet.Favorite && !_petsMarkedForRecycling.Contains(pet) && LowPetRating.Contains(pet.GetRating().Id);

    private void ShowConfirmation(bool isShown)
    {
        _needShowConfirmationPanel = isShown;
        UpdateView();
    }

    private void MarkPetForRecycling(PetModel? pet)
    {
        // A pet listed twice would be counted twice in the totals and handed to Recycle twice.
        if (pet is not null && !_petsMarkedForRecycling.Contains(pet))
            _petsMarkedForRecycling.Add(pet);
        UpdateView();
        // Comes after UpdateView, which has just swapped the two buttons, so that the focus lands
        // on the one now showing.
        PassKeys(_markForRecycleButton, _unmarkFromRecycleButton);
    }

    private void UnmarkPetFromRecycling(PetModel? pet)
    {
        // Removing null or an unmarked pet finds no match and leaves the list as it was.
        _petsMarkedForRecycling.Remove(pet!);
        UpdateView();
        PassKeys(_unmarkFromRecycleButton, _markForRecycleButton);
    }

    /// <summary>One takes the other's place, and whoever uses keys stays there.</summary>
    private void PassKeys(Button from, Button to)
    {
        if (Stage.Ui.Selected == from.Owner)
            Stage.Ui.Select(to.Owner);
    }

    private void MarkLowRatingPets()
    {
        // FindAll finishes its own list before AddRange starts, so the marks that the predicate
        // reads don't change during the search.
        _petsMarkedForRecycling.AddRange(Pets.Pets.AllPets.FindAll(CanAddLowRatingPet));
        // Keeps the current selection if there is one, else takes the first marked pet, which may
        // be null.
        PetList.SelectSilent(SelectedPet ?? _petsMarkedForRecycling.FirstOrDefault());
        UpdateView();
    }

    private void UnmarkAll()
    {
        _petsMarkedForRecycling.Clear();
        ShowConfirmation(false);
    }

    private void RecycleMarkedPets()
    {
        // The pets are copied and their yield is worked out before the marks are cleared and the
        // pets are gone; the reward dialog needs that yield at the end.
        List<PetModel> pets = [.. _petsMarkedForRecycling];
        var tokens = World.Player.GetRecycleYield(pets);
        _petsMarkedForRecycling.Clear();

        // The list would lay itself out again after each of them.
        PetList.Hide();
        pets.ForEach(Pets.Pets.Recycle);
        PetList.Show();
        // The selected pet may be among those just given up, so the selection is dropped.
        PetList.Select(null);
        _manager.DialogsManager.Get<MasteryTokenRewardDialog>()?.Show(tokens);
    }
}
