/*
 * Sells rank-ups for the selected pet. UpdateView chooses between the buying panel and the one
 * that explains why no rank can be bought. A click on the rank-up button repeats a payment in
 * doubt, sends the player to the shop, or hands over to the donut dealer, which calls
 * RankUpByDonutProcess. Payments go through RequestRankUp, and on success CompleteRankUp raises
 * the pet and opens the result dialog.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Raises a pet's rank for gold, as far as the codex allows for its species.</summary>
[TypeKey<DialogController>(PetMergeDialog.Id)]
public sealed class PetMergeDialog : PetChamberDialog
{
    public const string Id = "pet_merge";

    [Authored] private SceneObject _rankingButtonsPanel;
    [Authored] private PetMergeRankUpButtonController _rankUpButton;
    [Authored] private SceneObject _maxedPanel;
    [Authored] private SceneObject _maxedPanelStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private Text _maxedPanelTitle;
    [Authored] private Text _maxedPanelText;
    [Authored] private Button _openCodexButton;

    private MurvelRankStarsViewController _maxedPanelStars = null!;

    protected override PetVaultControls Controls => PetVaultControls.Currency;

    public PetModel? GetFirstReadyToRankUpPet(string? protoPetId) => FindPet(protoPetId, static pet => pet.CanRankUp());

    /// <summary>
    /// A null stash, or one left by another dialog, gives a null pet and so selects none.
    /// </summary>
    public override void RestoreDonutStash(ShopV2DonutContextStash? stash) => SelectPet((stash as PetMergeRankUpDonutContextStash)?.Pet);

    protected override PetListWidget BuildList() => BuildChamberList("ui_merge_rankup_button", _ => UpdateView());

    protected override void OnInit()
    {
        base.OnInit();
        _rankUpButton.Init(_manager);
        _maxedPanelStars = new(_manager, _maxedPanelStarsRoot, _rankStarPrefab);
        Listen(_rankUpButton.Button, nameof(Button.Clicked), OnRankUpButtonClicked);
        Listen(_openCodexButton, nameof(Button.Clicked), OnOpenCodexButtonClicked);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // CanRankUp is read when the view is updated, so closing the codex page that this dialog
        // opens has to trigger a new look at it.
        ListenWhileShown(_manager.DialogsManager.Get<CodexBookPetInfoDialog>(), nameof(OnClose), UpdateView);
    }

    protected override void UpdateView()
    {
        base.UpdateView();
        // There are three outcomes: with no pet selected this is null, both comparisons below are
        // false and both panels are hidden.
        var canRankUp = SelectedPet?.CanRankUp();
        _rankingButtonsPanel.SetActive(canRankUp == true);
        _maxedPanel.SetActive(canRankUp == false);
        if (SelectedPet is not { } pet)
            return;

        if (pet.CanRankUp())
        {
            // The preview and the price are asked for only when the pet can rank up; otherwise the
            // button's panel is hidden and keeps its old content.
            _showcase.Card.ShowFromRankUp(PetCreationArgsBuilder.CreateRankUpStats(pet));
            _rankUpButton.Show(pet.Rank, Pets.PetsMerge.GetRankUpCost(pet));
        }
        (_maxedPanelTitle.Term, _maxedPanelText.Term) =
            pet.IsMaxed ? ("ui_merge_hint_rank_cap", "ui_merge_rank_cap_text") : ("ui_merge_hint_codex_cap3", "ui_merge_codex_cap_text");
        _maxedPanelStars.SetRank(pet.Rank);
        // The codex can't help a pet that has reached the rank cap, so its button is offered only
        // when the codex is what holds the pet back.
        _openCodexButton.Owner.SetActive(!pet.IsMaxed);
    }

    /// <summary>
    /// The key holds the pet and its present rank, so trying again at the same rank finds the same
    /// payment, while the next rank gets a new one. A pet with id 7 at rank 2 gives
    /// "pet_rank_up_7_2".
    /// </summary>
    private UnconfirmedPayment PaymentFor(PetModel pet) => new(_manager, $"pet_rank_up_{pet.PetInstanceId}_{pet.Rank}");

    private void OnOpenCodexButtonClicked()
    {
        if (SelectedPet is { } pet)
            _manager.DialogsManager.Get<CodexBookPetInfoDialog>()?.ShowFromMergeDialog(pet.CodexPetModel.PetDescription);
    }

    private void OnRankUpButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is not { } pet || !pet.CanRankUp())
            return;

        var price = Pets.PetsMerge.GetRankUpCost(pet);
        // Has to come before the gold check: an earlier payment of unknown outcome may have taken
        // the gold already, and the player should then repeat the request, not be sent to the
        // shop.
        if (PaymentFor(pet).MayExplainShortage(price))
            RequestRankUp(pet, price);
        else if (World.ServerWallets.GoldAmount < price)
            _manager.DialogsManager.RedirectToShop("rank_up_button", "merge_dialog", "bank");
        else
        {
            _manager.DialogsManager.DonutDealer.GoldHandle("pet_rank_up", price, () => RankUpByDonutProcess(pet), new()
            {
                Stash = new PetMergeRankUpDonutContextStash(pet), AnalyticsVia = "coins_click", AnalyticsSubVia = "donut",
            });
        }
    }

    /// <summary>The dealer may have taken its time.</summary>
    private void RankUpByDonutProcess(PetModel pet)
    {
        // The price is worked out from the rank that the pet has now, not the one at the click. If
        // the gold no longer covers it, no request is sent.
        var price = Pets.PetsMerge.GetRankUpCost(pet);
        if (World.ServerWallets.GoldAmount >= price)
            RequestRankUp(pet, price);
    }

    private void RequestRankUp(PetModel pet, int price)
    {
        // Fixed before the request, so the server and CompleteRankUp work with the same rank even
        // if the pet changes while the answer is awaited.
        var nextRank = pet.Rank + 1;
        PaymentFor(pet).Pay(
            (onSuccess, onError) => _manager.GoldShopManager.ServerWallets.RequestBuyPetRankUp(pet, nextRank, price, onSuccess, onError),
            _manager.IngameMaintenance.UseCases.PetMerge, () => CompleteRankUp(pet, nextRank));
    }

    private void CompleteRankUp(PetModel pet, int nextRank)
    {
        // Has to be made before RankUp, because the result panel reads the old rank, stats and
        // works from it and the pet is about to change.
        var result = new PetMergeCompleteDialogContext(pet, Context?.Building, Context?.Location);
        if (!Pets.PetsMerge.RankUp(pet, nextRank))
        {
            Stage.Log.Error($"PetMergeDialog: TryCompleteRankUp: pet {pet.PetInstanceId} is not ready to rank up.");
            return;
        }

        // The answer may come after the player has moved on. The pet keeps its new rank, but the
        // result is shown only if this dialog still fills the screen.
        if (_manager.DialogsManager.GetFullscreenDialog() == this)
            _manager.DialogsManager.ShowFullscreenDialog(result);
    }
}

/// <summary>The pet to select again after a visit to the shop.</summary>
public sealed record PetMergeRankUpDonutContextStash(PetModel Pet) : ShopV2DonutContextStash;
