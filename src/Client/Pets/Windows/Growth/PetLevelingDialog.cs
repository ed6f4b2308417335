/*
 * Lets the player put essence into a charge, previews the level it would give, and spends it on
 * the selected pet. The charge lives in the vault's stack panel and is only a plan: storage is
 * touched when OnLevelUpButtonClicked calls GiveEssence. Selection, clicks on the charge and
 * storage changes all end in UpdateView, which sets up the charge first, because the progress and
 * the buttons are computed from it. A pet at its cap gets a panel with the reason instead.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Gives a pet essence of its element, and shows beforehand what that will make of it.</summary>
[TypeKey<DialogController>(PetLevelingDialog.Id)]
public sealed class PetLevelingDialog : PetChamberDialog
{
    public const string Id = "pet_leveling";

    [Authored] private SceneObject _progressPanel;
    [Authored] private Text _currentLevel;
    [Authored] private Text _nextLevel;
    [Authored] private Text _experienceAmount;
    [Authored] private ProgressBar _experienceProgress;
    [Authored] private ProgressBar _chargedExperienceProgress;
    [Authored] private Button _levelUpButton;
    [Authored] private Button _purchaseButton;
    [Authored] private Button _autofillButton;

    /// <summary>The main key gives the essence that has been added, and else adds all.</summary>
    [Authored] private SceneObject _levelUpKey;
    [Authored] private SceneObject _autofillKey;
    [Authored] private SceneObject _maxedPanel;
    [Authored] private Text _maxedPanelTitle;
    [Authored] private Text _maxedPanelLevel;
    [Authored] private Text _maxedPanelDescription;
    [Authored] private Button _toRankUpDialog;

    /// <summary>
    /// Tells a real change of pet from a repeated report of the same one, so that only the former
    /// discards the charge.
    /// </summary>
    private PetModel? _lastSelected;

    protected override PetVaultControls Controls => PetVaultControls.Essence | PetVaultControls.RemoveAll;

    private PetLevelingModel Leveling => Pets.PetLeveling;

    private PetLevelUpPanelStackItemPanelController Charge => Vault.LevelingStackPanel;

    /// <summary>
    /// Prefers the location from which the window was opened and falls back on the home. It may be
    /// null, so its users have to cope with that.
    /// </summary>
    private StorageInventories? Storage => (Context?.Location?.Builder ?? World.GlobalMap.HomeBuilder)?.StorageInventories;

    public PetModel? GetFirstReadyToLevelUpPet(string? protoPetId) =>
        FindPet(protoPetId, pet => !Leveling.CheckLevelCapReached(pet, 0) && HasExperienceStackToCharge(pet));

    /// <summary>
    /// Without storage the comparison is made with null and is false, so the pet counts as having
    /// nothing to charge.
    /// </summary>
    public bool HasExperienceStackToCharge(PetModel pet) =>
        Leveling.GetExperienceStack(pet.AvatarDescription.Element) is { } stack && Storage?.StackAmount(stack.Id) > 0;

    protected override bool TrySetContext(DialogContext context) => context is PetLevelingDialogContext;

    protected override DialogContext MakeDefaultContext() => new PetLevelingDialogContext(Id, null, null);

    protected override PetListWidget BuildList() => BuildChamberList("ui_merge_hint_levelup", OnPetSelected);

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_levelUpButton, nameof(Button.Clicked), OnLevelUpButtonClicked);
        Listen(_autofillButton, nameof(Button.Clicked), OnAutofillButtonClicked);
        Listen(_purchaseButton, nameof(Button.Clicked), OnPurchaseButtonClicked);
        Listen(_toRankUpDialog, nameof(Button.Clicked), OnToRankUpScreenClicked);
    }

    protected override void OnShow()
    {
        // Both resets come before the base shows the window, so that a selection made there starts
        // from an empty charge, not from that of the last visit.
        _lastSelected = null;
        Charge.ResetCharge();
        base.OnShow();
        ListenWhileShown(Charge, nameof(Charge.Clicked), UpdateView);
        ListenWhileShown(Vault.RemoveAllButton, nameof(Button.Clicked), OnResetProgressButtonClicked);
        ListenWhileShown(Storage, nameof(StorageInventories.InventoriesChanged), UpdateView);
    }

    protected override void UpdateView()
    {
        base.UpdateView();
        // Must precede all that follows, since the checks below read the charge of this pet and
        // this storage.
        Charge.Setup(SelectedPet, Storage);
        Vault.RemoveAllButton.SetBlocked(Charge.ChargedExperience > 0 ? null : "ui_pet_leveling_nothing_charged".ToLocalized());

        // Tested with no added experience: a charge that would reach the cap doesn't yet swap the
        // panels.
        var isCapped = SelectedPet is not null && Leveling.CheckLevelCapReached(SelectedPet, 0);
        _maxedPanel.SetActive(isCapped);
        _progressPanel.SetActive(SelectedPet is not null && !isCapped);
        if (SelectedPet is not { } pet)
            return;

        if (isCapped)
            ShowCap(pet);
        else
        {
            UpdateExperienceProgress(pet);
            UpdateButtons(pet);
        }
    }

    private void ShowCap(PetModel pet)
    {
        // Tells which limit holds. If the rank allows 20 levels, a capped pet at 15 is held back
        // by something else, and one at 20 by its rank. Only the latter is offered the way to a
        // higher rank, and only while it isn't maxed.
        var isRankLimit = pet.Level >= pet.SkinDescription.Ranks.GetRank(pet.Rank).LevelCapacity;
        (_maxedPanelTitle.Term, _maxedPanelDescription.Term) =
            !isRankLimit ? ("ui_merge_hint_codex_cap1", "mur_fusionchamber_levelup_blocker_character")
            : !pet.IsMaxed ? ("ui_merge_hint_codex_cap3", "mur_fusionchamber_levelup_blocker_rank")
            : ("ui_lvlup_window_maximum_level_text", "ui_mounts_progression_window_popup_congrats_text");
        // The level stands on both sides on purpose of the cap: a pet held at 15 reads 15/15, even
        // if its rank would allow 20.
        _maxedPanelLevel.SetLocalizedText($"{"ui_inventory_character_level".ToLocalized()} {pet.Level}/{pet.Level}");
        _toRankUpDialog.Owner.SetActive(isRankLimit && !pet.IsMaxed);
    }

    private void UpdateExperienceProgress(PetModel pet)
    {
        var (fraction, gained, span) = pet.GetExpView();
        var charged = gained + Charge.ChargedExperience;
        // Adds one only while the current level isn't filled. At level 5 with 40 of 100 gained, a
        // charge of 30 makes 70, so the level stays 5 and 6 is shown as next. A charge of 80 makes
        // 120; the model's level already counts the step, and nothing is added.
        var next = Leveling.CalculateClampedLevelFromExperience(pet, Charge.ChargedExperience) + (charged < span ? 1 : 0);
        _currentLevel.SetLocalizedText("ui_pet_level".ToLocalized(pet.Level));
        _nextLevel.SetLocalizedText("ui_pet_level".ToLocalized(next));
        _experienceAmount.ShowFraction((int)charged, (int)span);
        _experienceProgress.Value = fraction;
        // A span of zero would mean a division by zero, so the bar is left empty then.
        _chargedExperienceProgress.Value = span > 0 ? (float)(charged / span) : 0;
        _showcase.Card.ShowFromLevelUp(PetCreationArgsBuilder.CreateLevelUpStats(pet, next));
    }

    private void UpdateButtons(PetModel pet)
    {
        // A wounded pet takes no experience: the essence would be lost.
        var levelUpReason =
            pet.IsWounded ? "ui_pet_leveling_wounded" : Charge.ChargedExperience > 0 ? null : "ui_pet_leveling_nothing_charged";
        _levelUpButton.SetBlocked(levelUpReason?.ToLocalized());
        // Blocked once all the essence held is in the charge. The next line hides the button
        // altogether if none is held or the charge already reaches the cap.
        _autofillButton.SetBlocked(Charge.ChargedStackCount < Charge.HeldAmount ? null : "ui_pet_no_essence".ToLocalized());
        _autofillButton.Owner.SetActive(Charge.HeldAmount > 0 && !Leveling.CheckLevelCapReached(pet, Charge.ChargedExperience));
        _purchaseButton.Owner.SetActive(Charge.HeldAmount == 0);
        _autofillKey.SetActive(Charge.ChargedExperience == 0 && !pet.IsWounded);
        // Has to come after the lines above, as it reads what they set. With 5 essence held, none
        // charged and a healthy pet, the key belongs to autofill; after charging, or when the
        // autofill button is hidden, it belongs to the level-up.
        _levelUpKey.SetActive(!_autofillKey.ActiveSelf || !_autofillButton.Owner.ActiveSelf);
    }

    /// <summary>
    /// Asks for as much as takes the pet up to its level capacity, as a single entry under the
    /// stack's id. Null if there is no pet or no stack to count in.
    /// </summary>
    private Dictionary<string, int>? GetMissingEssence() => SelectedPet is { } pet && Charge.Stack is { } stack
        ? new() { [stack.Id] = Charge.CountFor(Leveling.GetExperienceToLevelCapacity(pet)) }
        : null;

    private void OnPetSelected(PetModel? pet)
    {
        if (pet != _lastSelected)
            Charge.ResetCharge();
        _lastSelected = pet;
        UpdateView();
    }

    private void OnResetProgressButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        ResetCharge();
    }

    private void ResetCharge()
    {
        Charge.ResetCharge();
        UpdateView();
    }

    private void OnAutofillButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is { } pet)
            Charge.Charge(Leveling.GetExperienceToLevelCapacity(pet));
        UpdateView();
    }

    private void OnLevelUpButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is not { } pet || Storage is not { } storage)
            return;

        // The count has to be read before the reset clears it. The charge is emptied before the
        // essence is given, so the view is redrawn without essence that is already spent.
        var count = Charge.ChargedStackCount;
        Charge.ResetCharge();
        Leveling.GiveEssence(pet, count, storage);
        UpdateView();
    }

    private void OnPurchaseButtonClicked()
    {
        // A result from GetMissingEssence proves that a pet is selected, which is what allows the
        // null-forgiving access in the next line.
        if (GetMissingEssence() is not { } missing
            || World.Player.ShopV2Model.TryCreatePetLevelingPack(SelectedPet!.PetInstanceId, missing) is not { } pack)
            return;

        _manager.SoundManager.PlayClickSound();
        // Subscribed before the pack is shown, so that a sale can't be missed; it clears the
        // charge and redraws the buttons.
        ListenWhileShown(pack, nameof(pack.OnSold), (ShopV2PackModel _) => ResetCharge());
        _manager.ShowPack(pack, "pet_experience", "pet_leveling_dialog");
    }

    private void OnToRankUpScreenClicked()
    {
        _manager.SoundManager.PlayClickSound();
        // Passes on building, location and pet, so that the other window opens at the same place
        // with the same pet.
        _manager.DialogsManager.ShowFullscreenDialog(
            new PetLevelingDialogContext(PetMergeDialog.Id, Context?.Building, Context?.Location, SelectedPet));
    }
}
