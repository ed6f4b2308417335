/*
 * Shows either the progress of all elements or one ability, and carries a level-up through its
 * payment. Setup picks the view, and ShowCost offers the upgrade button or, when tokens can be
 * bought instead, the purchase button. An upgrade goes through ProcessAbilityUpgrade, which raises
 * the level at once or after gold has been paid. A purchase opens a token pack, and its sale leads
 * through HandlePackSold into the same ProcessAbilityUpgrade. A level-up doesn't redraw the panel
 * by itself: Setup has to be called again.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>Shows the progress of all elements, or one ability with the price of its next level.</summary>
public sealed class MasteryAbilityTreeAbilityUpgradePanel : HudPart
{
    [Authored] private Text _title;
    [Authored] private Image _titleIcon;
    [Authored] private Image _headerBackground;
    [Authored] private Color _headerBackgroundDefaultColor;
    [Authored] private Text _description;
    [Authored] private SceneObject _treePanel;
    [Authored] private MasteryAbilityTreeElementItemController _treeElementPrefab;
    [Authored] private SceneObject _abilityPanel;
    [Authored] private Image _abilityGlow;
    [Authored] private Image _abilityIcon;
    [Authored] private Animator _abilityIconAnimator;
    [Authored] private Text _abilityName;
    [Authored] private Text _abilityDescription;
    [Authored] private Text _abilityLevel;
    [Authored] private Text _abilityValue;
    [Authored] private Text _abilityNextLevelValue;
    [Authored] private MasteryTokenList _masteryTokensTotal;
    [Authored] private SceneObject _upgradeButtonPanel;
    [Authored] private MasteryTokenList _masteryTokensCost;
    [Authored] private Button _upgradeButton;
    [Authored] private Button _purchaseButton;

    private InstantiableUiList<MasteryAbilityTreeElementItemController> _treeElementItems = null!;
    /// <summary>
    /// What Setup was given last. Both buttons act on it, so it has to match what is drawn.
    /// </summary>
    private MasteryAbilityDescription? _ability;

    private MasteryAbilitiesModel Abilities => Player.MasteryAbilities;

    private MasteringSystemDescription Rules => References.MasteringSystem;

    /// <summary>Null for the overview.</summary>
    public void Setup(MasteryAbilityDescription? ability)
    {
        // The field is set here, before anything is drawn. An ability can grow when there is one
        // and it is below the top level; this decides between the price and the description.
        var canGrow = (_ability = ability) is not null && !Abilities.IsAbilityMaxed(ability!);
        _treePanel.SetActive(ability is null);
        _abilityPanel.SetActive(ability is not null);
        _upgradeButtonPanel.SetActive(canGrow);
        // The description is visible in the overview and for a maxed ability. While the ability
        // can grow it is hidden, so the term set next isn't seen then.
        _description.Owner.SetActive(!canGrow);
        _description.Term = ability is null ? "ui_elemental_mastery_description" : "ui_elemental_mastery_max_level_description";
        _titleIcon.SetSprite(ability is null ? "icon/star" : Rules.AbilityElements[ability].IconRhombus);
        _title.Term = ability is null ? "ui_elemental_mastery_header" : Rules.AbilityElements[ability].View.MasteryTreeName;
        _headerBackground.SetColorWithSaveAlpha(ability is null ? _headerBackgroundDefaultColor : Rules.AbilityElements[ability].Color.AsColor());
        if (ability is null)
            _treeElementItems.Fill(Rules.ElementAbilities.Keys, static (item, element) => item.Show(element));
        else
            ShowAbility(ability);
        if (canGrow)
            ShowCost(ability!);
    }

    protected override void OnInit()
    {
        _treeElementItems = new(_treeElementPrefab, _treePanel, Manager);
        Listen(_upgradeButton, nameof(Button.Clicked), HandleUpgradeButtonClicked);
        Listen(_purchaseButton, nameof(Button.Clicked), HandlePurchaseButtonClicked);
    }

    private void ShowAbility(MasteryAbilityDescription ability)
    {
        var element = Rules.AbilityElements[ability];
        _abilityGlow.SetColorWithSaveAlpha(element.Color.AsColor());
        _abilityIcon.SetSprite(ability.Sprite);
        (_abilityName.Term, _abilityDescription.Term) = (ability.Name, ability.Description);
        _abilityLevel.SetLocalizedText("ui_pet_level".ToLocalized($"{Abilities.GetAbilityLevel(ability)}/{Rules.MaxAbilityLevel.Level}"));
        _abilityValue.Value = Abilities.GetAbilityDisplayValue(ability);
        // Filled for a maxed ability too, but the next line hides it in that case.
        _abilityNextLevelValue.Value = $"→ {Abilities.GetAbilityNextLevelDisplayValue(ability)}";
        _abilityNextLevelValue.Owner.SetActive(!Abilities.IsAbilityMaxed(ability));
        // Lists what the player holds of each token of this element, not only of those that the
        // next level costs.
        _masteryTokensTotal.Show(Manager, Rules.ElementTokens[element].ToDictionary(static token => token, Player.MasteryTokens.GetAmount));
    }

    private void ShowCost(MasteryAbilityDescription ability)
    {
        var (cost, canUpgrade) = (CostOf(ability), CanUpgrade(ability));
        // A pack is offered only when the upgrade can't be done now and there is one for this
        // ability. Just one of the two buttons is visible: without a pack the upgrade button
        // stays, but blocked.
        var isForSale = !canUpgrade && Player.MasteryTokens.GetTokenPack(ability) is not null;
        _masteryTokensCost.Show(Manager, cost.Tokens, cost.GoldCost, isCost: true);
        _purchaseButton.Owner.SetActive(isForSale);
        _upgradeButton.Owner.SetActive(!isForSale);
        // Null unblocks the button. If the upgrade fails although the tokens suffice, gold is what
        // is missing; otherwise the text asks for tokens, even when gold is short as well.
        _upgradeButton.SetBlocked(
            canUpgrade ? null : (HasTokens(cost) ? "ui_mastery_needs_gold" : "ui_mastery_needs_tokens").ToLocalized());
    }

    private MasteryAbilityLevelUpCost CostOf(MasteryAbilityDescription ability)
    {
        // A new object for each call, so no amounts of another ability or level are left in it.
        var cost = new MasteryAbilityLevelUpCost();
        Abilities.PopulateAbilityLevelUpCost(ability, cost);
        return cost;
    }

    /// <summary>
    /// Looks at the tokens only, not at the gold. A cost without tokens passes.
    /// </summary>
    private bool HasTokens(MasteryAbilityLevelUpCost cost) =>
        cost.Tokens.All(entry => Player.MasteryTokens.CanWithdraw(entry.Key, entry.Value));

    /// <summary>
    /// The level is part of the key, so a payment for one level isn't taken for the next: an
    /// ability with the id x gives "mastery_x_3" at level 3 and "mastery_x_4" after it.
    /// </summary>
    private UnconfirmedPayment PaymentFor(MasteryAbilityDescription ability) =>
        new(Manager, $"mastery_{ability.Id}_{Abilities.GetAbilityLevel(ability)}");

    /// <summary>
    /// The second case is for a payment that already exists for this very level: the gold balance
    /// no longer counts then, but the tokens must still be there.
    /// </summary>
    private bool CanUpgrade(MasteryAbilityDescription ability) =>
        Abilities.CanLevelUpAbility(ability) || (PaymentFor(ability).Exists && HasTokens(CostOf(ability)));

    private void HandleUpgradeButtonClicked()
    {
        Manager.SoundManager.PlayClickSound();
        ProcessAbilityUpgrade(_ability);
    }

    private void ProcessAbilityUpgrade(MasteryAbilityDescription? ability)
    {
        // Checked again here because the state may have changed since the button was drawn, and
        // because a sold pack leads here without any button state.
        if (ability is null || !CanUpgrade(ability))
            return;

        // Both are taken before the payment, whose callbacks may run later. A payment begun at
        // level 3 thus asks for level 4 and raises from 3, whatever is selected by then.
        var (cost, level) = (CostOf(ability), Abilities.GetAbilityLevel(ability));
        // Without a gold price there is nothing to pay, so the level is raised at once.
        if (cost.GoldCost < 1)
        {
            TryUpgradeAbility(ability, level);
            return;
        }

        PaymentFor(ability).Pay(
            (onSuccess, onError) =>
                Manager.GoldShopManager.ServerWallets.RequestBuyMasteryAbilityLevel(
                    ability.Id, level, level + 1, cost.GoldCost, onSuccess, onError),
            Manager.IngameMaintenance.UseCases.Shop, () => TryUpgradeAbility(ability, level));
    }

    /// <summary>The level also comes when the window has closed meanwhile.</summary>
    private void TryUpgradeAbility(MasteryAbilityDescription ability, int level)
    {
        // The model gets the level at which the upgrade began and may refuse; the animation plays
        // only when it accepts.
        if (!Abilities.LevelUp(ability, level))
            return;

        _abilityIconAnimator.SetTrigger("triggerUpgrade");
    }

    private void HandlePurchaseButtonClicked()
    {
        Manager.SoundManager.PlayClickSound();
        if (_ability is not { } ability || Player.ShopV2Model.CreateMasteryTokenPack(ability) is not { } pack)
            return;

        // Drops the listeners of an earlier click, so that opening packs repeatedly leaves only
        // the latest one watched.
        EndListeningWhileShown();
        ListenWhileShown(pack, nameof(pack.OnSold), HandlePackSold);
        Manager.ShowPack(pack, MasteryAbilityTreeDialog.Id, Rules.AbilityElements[ability].Id);
    }

    private void HandlePackSold(ShopV2PackModel pack)
    {
        // A pack that yields no mastery token item is neither reported nor followed by an upgrade.
        if (pack.GetResultItems().OfType<ShopV2MasteryTokenPackItemModel>().FirstOrDefault() is not { } item)
            return;

        foreach (var (token, amount) in item.GetMasteryTokens())
            Manager.AnalyticsManager.SendResourceGainedFromMasteryTokens("buy", pack.Description.Id, token.Id, amount);
        // Redraws the ability that is open now. The upgrade below goes to the ability named by the
        // sold item, which can be another one if the selection changed meanwhile.
        Setup(_ability);
        // When the wallets have to be synced, the upgrade waits for that event instead of starting
        // at once.
        if (World.ServerWallets.SyncStateRequired)
            ListenWhileShown(
                Manager.TransactionSyncStateListener, nameof(TransactionSyncStateListener.OnPostTransactionsUseStateSynced), UpgradeOnce);
        else
            UpgradeOnce();

        void UpgradeOnce()
        {
            // Ended before the upgrade, so a further sync or sale event can't start it a second
            // time.
            EndListeningWhileShown();
            ProcessAbilityUpgrade(item.MasteryAbility);
        }
    }
}
