/*
 * Shows one species and lets the player unlock it, raise its rank, choose its shiny look or buy
 * what is missing. The Show methods store the record and lead to RefreshView, which derives every
 * control from that record. Click handlers change the model or offer a pack and then refresh; a
 * sale refreshes through its subscription. Hiding forgets the record and ends both subscriptions,
 * and the player's own closing may lead back to the book.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>The page of one species, on which it is unlocked and raised in rank with its DNA.</summary>
[TypeKey<DialogController>("codex_book_info")]
public sealed class CodexBookPetInfoDialog : ModalDialogController
{
    private const string SubVia = "codex_book_info_dialog";

    [Authored] private CodexSpeciesFactsView _facts;
    [Authored] private PetStage _petStage;
    [Authored] private Image _silhouette;
    [Authored] private Text _notExploredDescriptionLabel;
    [Authored] private ToggleWithGO _shinyToggle;
    [Authored] private Button _purchaseShinyButton;
    [Authored] private SceneObject _rankRow;
    [Authored] private Text _rankLabel;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private SceneObject _nextRank;
    [Authored] private SceneObject _nextRankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private CodexDnaProgressView _dnaProgress;
    [Authored] private Button _unlockButton;
    [Authored] private Button _rankUpButton;
    [Authored] private Button _purchaseButton;
    [Authored] private Text _storyBattlepassLevelLimitLabel;
    [Authored] private UiAnimator _rankUpAnimationView;
    [Authored] private MurvelRankStarView _rankUpStar;

    private StatusWidget _ranks = null!;
    /// <summary>
    /// One set for each kind of offer, so that a new offer of one kind doesn't end the listening
    /// for the other.
    /// </summary>
    private readonly Subscriptions _rankUpSale = new();
    private readonly Subscriptions _shinySale = new();
    /// <summary>
    /// Null while nothing is shown; handlers check it before they act.
    /// </summary>
    private PetCodexRecordModel? _codexPet;
    private bool _openCodexOnHide;

    private Player Player => _manager.RunningPlayer;

    /// <summary>The book comes back when this closes.</summary>
    public void Show(PetCodexRecordDescription codexPet) => Show(codexPet, openCodexOnHide: true);

    /// <summary>
    /// Closing then doesn't open the book.
    /// </summary>
    public void ShowFromMergeDialog(PetCodexRecordDescription codexPet) => Show(codexPet, openCodexOnHide: false);

    public bool CheckCurrent(PetCodexRecordDescription codexPet) => _codexPet?.PetDescription == codexPet;

    protected override void OnInit()
    {
        _facts.Init(_manager);
        _petStage.Init(_manager);
        // Two rows of stars drawn from the same record, one for the current rank and one for the
        // next.
        _ranks = new StatusWidget(_manager, SubVia, 2)
            .AddPetRank(_rankStarsRoot, _rankStarPrefab)
            .AddPetRankUp(_nextRankStarsRoot, _rankStarPrefab);
        Listen(_shinyToggle, nameof(_shinyToggle.OnValueChanged), OnShinyToggleValueChanged);
        // Unlocking and ranking up share a handler, which decides by the record's state and not by
        // the button.
        Listen(_unlockButton, nameof(Button.Clicked), OnRankUpButtonClicked);
        Listen(_rankUpButton, nameof(Button.Clicked), OnRankUpButtonClicked);
        Listen(_purchaseButton, nameof(Button.Clicked), OnPurchaseButtonClicked);
        Listen(_purchaseShinyButton, nameof(Button.Clicked), OnPurchaseShinyButtonClicked);
    }

    protected override void OnDispose()
    {
        _ranks.Dispose();
        _facts.Dispose();
        _petStage.Dispose();
    }

    protected override void OnShow()
    {
        // Puts the animation at the end of its clip, so that the dialog opens in the state that
        // follows a rank gain and doesn't play one.
        _rankUpAnimationView.Sample("gain", _rankUpAnimationView.ClipLength("gain"));
        RefreshView();
    }

    protected override void OnHide()
    {
        _codexPet = null;
        // Clears the stage, so that the pet isn't kept on it while the dialog is hidden.
        _petStage.Show(null);
        // A pack sold after this no longer reaches the dialog.
        _rankUpSale.End();
        _shinySale.End();
    }

    // Only the player's own closing leads back, not that of all windows at once.
    protected override void OnNativeReturn()
    {
        // Hiding clears the record but not _openCodexOnHide, which can therefore still be read
        // below.
        Hide();
        if (!_openCodexOnHide || _manager.DialogsManager.Get<CodexBookDialog>() is not { } book)
            return;

        // Must come before Show, as the book picks its page while it is being shown.
        book.PreserveCurrentPageForNextOpen();
        book.Show();
    }

    protected override void OnBackgroundButtonClick()
    {
        _manager.DialogsManager.PlaySound(CancelClick);
        // A click beside the dialog counts as the player's own closing and so may lead back to the
        // book too.
        OnNativeReturn();
    }

    private void Show(PetCodexRecordDescription codexPet, bool openCodexOnHide)
    {
        (_codexPet, _openCodexOnHide) = (Player.Codex.Pets.GetPetModel(codexPet), openCodexOnHide);
        // A dialog already on screen only needs new content; otherwise OnShow does the refresh.
        if (IsShow)
            RefreshView();
        else
            Show();
    }

    private void RefreshView()
    {
        if (_codexPet is not { } record)
            return;

        _facts.Show(record);
        UpdateRank(record);
        UpdateStage(record);
    }

    private void UpdateRank(PetCodexRecordModel record)
    {
        var isLimited = record.CheckExplored() && record.CheckRankUpLimited();
        // Open means explored, below the top rank and not held back by the battle pass level. Only
        // then is there a button for the next rank: to rank up if the record allows it, or else to
        // buy the pack. An explored species that is limited shows the required level instead.
        var isOpen = record.CheckExplored() && !record.CheckMaxRank() && !isLimited;
        _rankRow.SetActive(record.CheckExplored());
        _rankLabel.SetLocalizedText("ui_codex_rank".ToLocalized(record.RankCapacity));
        _ranks.SetCodexPet(record.PetDescription);
        _nextRank.SetActive(!record.CheckMaxRank());
        _dnaProgress.Show(record);

        // Asks the record alone, because a species to be unlocked needn't be explored, while the
        // two buttons below require that.
        _unlockButton.Owner.SetActive(record.CheckUnlock());
        _rankUpButton.Owner.SetActive(isOpen && record.CheckRankUp());
        _purchaseButton.Owner.SetActive(isOpen && !record.CheckRankUp());
        _storyBattlepassLevelLimitLabel.Owner.SetActive(isLimited);
        _storyBattlepassLevelLimitLabel.SetLocalizedText(
            "ui_mur_codex_next_rank_unlock".ToLocalized(Player.Codex.Description.GetLimitByRank(record.RankCapacity).RequiredMinBpLevel));
        _notExploredDescriptionLabel.Owner.SetActive(!record.CheckExplored());
        _notExploredDescriptionLabel.Term =
            record.CheckUnlock() ? "ui_mur_codex_murvel_press_unlock_desc" : "ui_mur_codex_murvel_not_explored_desc";
    }

    private void UpdateStage(PetCodexRecordModel record)
    {
        var (skin, isExplored) = (record.PetDescription.PetSkin, record.CheckExplored());
        var hasShiny = Player.Pets.Pets.GetCaughtShinyAmount(skin) > 0;
        // The stage and the silhouette exclude each other: an explored species stands on the
        // stage, any other shows only its outline.
        _petStage.Show(isExplored ? skin : null, record.ShinySelected);
        _silhouette.ShowSprite(isExplored ? null : skin.GetTooltipIcon(isShiny: false));
        // Toggle and purchase button also exclude each other. Both need an explored species with a
        // shiny skin; a caught shiny gives the toggle, and none gives the offer.
        _shinyToggle.Owner.SetActive(isExplored && hasShiny && record.IsShinySkinExists());
        _shinyToggle.SetValue(record.ShinySelected);
        _purchaseShinyButton.Owner.SetActive(isExplored && !hasShiny && record.IsShinySkinExists());
    }

    private void OnShinyToggleValueChanged(bool isShiny)
    {
        _manager.SoundManager.PlayClickSound();
        _codexPet?.SetShinySelected(isShiny);
        RefreshView();
    }

    private void OnRankUpButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        // Keeps the rank from before the change, to tell below whether it has really grown.
        if (_codexPet is not { RankCapacity: var before } record)
            return;

        if (record.CheckUnlock())
            record.Unlock();
        else if (record.CheckRankUp())
            record.RankUp();
        RefreshView();
        // Without a higher rank there is nothing to celebrate, so the animation is skipped.
        if (record.RankCapacity <= before)
            return;

        // Gives the segment reached within the newest star, from 1 up to a full star. Subtracting
        // 1 first keeps a full star from becoming 0: if a star had 5 segments, rank 5 would give 5
        // and rank 6 would give 1.
        _rankUpStar.ShowSegments((record.RankCapacity - 1) % MurvelRankStarsViewController.SegmentsPerStar + 1);
        _rankUpAnimationView.Play("gain");
    }

    private void OnPurchaseButtonClicked()
    {
        if (_codexPet is not null)
            Offer(Player.ShopV2Model.CreateCodexPetRankUpPack(_codexPet), "codex_pet_rank_up", _rankUpSale, OnRankUpPackSold);
    }

    private void OnPurchaseShinyButtonClicked()
    {
        if (_codexPet is not null)
            Offer(Player.ShopV2Model.CreateGeneratedByCodexPetPack(_codexPet.PetDescription, Player.BattlepassLevel), "codex_shiny_pet",
                _shinySale, OnShinyPackSold);
    }

    /// <summary>
    /// Shared by both offers. The given set of subscriptions holds at most the one pack offered
    /// last.
    /// </summary>
    private void Offer(ShopV2PackModel? pack, string via, Subscriptions sale, Action<ShopV2PackModel> onSold)
    {
        // Ends the earlier offer even if there is no new pack, so that its sale can't run the
        // handler again.
        sale.End();
        if (pack is null)
            return;

        // Subscribes before the pack is shown, so that a sale can't come before the listener.
        sale.Add(pack, nameof(pack.OnSold), onSold);
        _manager.SoundManager.PlayClickSound();
        _manager.ShowPack(pack, via, SubVia);
    }

    private void OnRankUpPackSold(ShopV2PackModel pack)
    {
        RefreshView();
        // The view is refreshed after each sale, but the analytics need the rank-up item for its
        // pet and amount and are skipped without one.
        if (pack.GetResultItems().OfType<ShopV2CodexPetRankUpItemModel>().FirstOrDefault() is not { } item)
            return;

        _manager.AnalyticsManager.SendMurvelSpecies(AnalyticsMurvelSpeciesContext.FromDnaGained()
            .UpdateDnaFields(item.CodexPet, item.GetAmount(), "buy", pack.Description.Id, _manager.RunningWorld));
    }

    private void OnShinyPackSold(ShopV2PackModel pack)
    {
        // Looks only at the first pet in the pack. A shiny one is chosen at once, before the
        // refresh, so that the stage shows it straight away.
        if (pack.GetResultItems().OfType<ShopV2PetItemModel>().FirstOrDefault() is { IsShiny: true })
            _codexPet?.SetShinySelected(true);
        RefreshView();
    }
}
