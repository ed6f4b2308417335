/*
 * Lets the player edit a name and a look, then applies both to the player's model, free or for
 * gold. OnInit wires the controls, and OnShow fills them from the context and the player. Changes
 * in the selectors or the armour toggle pass through UpdateState, which dresses the preview and
 * refreshes the buttons; a changed name needs only UpdateButtons. Apply gathers a Choice and
 * either applies it at once or sends it through payment, and both ways lead to ApplyCustomization,
 * which hides the window.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>The player's look and name. It edits a copy; the first two applications are free, later ones cost gold.</summary>
[TypeKey<DialogController>(CustomizationDialog.Id)]
public sealed class CustomizationDialog : DialogPanelController
{
    public const string Id = "customization";

    [Authored] private Text _headerLabel;
    [Authored] private Text _nameLabel;
    [Authored] private Text _applyLabel;
    [Authored] private Text _priceLabel;
    [Authored] private SceneObject _priceRoot;
    [Authored] private TooltipProviderController _buttonInfo;
    [Authored] private Button _renameButton;
    [Authored] private Button _closeButton;
    [Authored] private Button _applyButton;
    [Authored] private Button _randomizeButton;
    [Authored] private ToggleWithGO _topArmorToggle;
    [Authored] private CurrencyController _currencyController;
    [Authored] private CustomizationSelectors _selectors;
    [Authored] private CustomizationPreview _preview;

    private readonly CustomizationCost _cost = new();
    private CustomizationDialogContext _context = new(isBarber: false);
    private LocalRenameStrategy _renameStrategy = null!;

    public override bool ShowRightPanel => false;

    private Player Player => _manager.RunningPlayer;

    /// <summary>
    /// A name typed back to the player's own counts as unchanged, since values are compared and no
    /// flag is kept.
    /// </summary>
    private bool IsChanged => _selectors.DiffersFromOwn || _renameStrategy.CurrentName != Player.Name;

    /// <summary>
    /// The string carries the current count of applied customizations, so as that count moves on, a
    /// payment for a later application gets a different one.
    /// </summary>
    private UnconfirmedPayment Payment => new(_manager, $"customization_{Player.CustomizationsApplied}");

    /// <summary>
    /// Puts back the name and look that AskToPay stashed before a visit to the shop; null or a
    /// stash of another kind is ignored.
    /// </summary>
    public override void RestoreDonutStash(ShopV2DonutContextStash? stash)
    {
        if (stash is not Choice choice)
            return;
        _renameStrategy.ChangeName(choice.Name);
        _selectors.Show(choice.Look);
    }

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another type leaves the last one in place, and the result tells the caller
        // that it was refused.
        _context = context as CustomizationDialogContext ?? _context;
        return context is CustomizationDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new CustomizationDialogContext(isBarber: false);

    protected override void OnInit()
    {
        _renameStrategy = new LocalRenameStrategy(_manager.RunningWorld);
        _buttonInfo.Setup(TooltipModel.BuildFromTermText("mur_customize_window_header", "mur_customize_window_description", _manager.RunningWorld));
        Listen(_buttonInfo.Get<SelectionHandler>()!, nameof(SelectionHandler.OnSelected), _manager.SoundManager.PlayClickSound);
        _currencyController.Init(_manager);
        _selectors.Init(_manager);
        _preview.Init(_manager);
        Listen(_renameStrategy, nameof(_renameStrategy.OnNameChanged), UpdateButtons);
        Listen(_selectors, nameof(_selectors.Changed), UpdateState);
        Listen(_topArmorToggle, nameof(_topArmorToggle.OnValueChanged), (bool _) => OnTopArmorToggled());
        Listen(_renameButton, nameof(Button.Clicked), OnRenameClick);
        Listen(_randomizeButton, nameof(Button.Clicked), _selectors.Randomize);
        Listen(_applyButton, nameof(Button.Clicked), OnApplyClick);
        Listen(_closeButton, nameof(Button.Clicked), OnCloseClick);
    }

    protected override void OnDispose()
    {
        _currencyController.Dispose();
        _preview.Dispose();
    }

    protected override void OnShow()
    {
        var isBarber = _context.IsBarber;
        _headerLabel.Term = isBarber ? "ui_functional_npc_header_appearance" : "ui_customization_header";
        _closeButton.Owner.SetActive(isBarber);
        _currencyController.Owner.SetActive(isBarber);
        _currencyController.Show();
        _buttonInfo.Owner.SetActive(Player.FirstTimeCustomizationApplied);
        _topArmorToggle.Owner.SetActive(!isBarber);
        _topArmorToggle.SetValue(false);
        // Before the first application the label confirms; after it the label says free, until the
        // limit of free ones is reached.
        _applyLabel.Term = !Player.FirstTimeCustomizationApplied ? "ui_customization_button_confirm"
            : Player.FreeCustomizationsLimitReached ? "ui_customization_apply"
            : "ui_button_shop_free_price";
        UpdatePrice();

        _renameStrategy.Reset();
        _preview.Show(withOwnSatellite: isBarber);
        _selectors.Show(Player.Character.Customization);
    }

    protected override void OnHide()
    {
        _currencyController.Hide();
        _preview.Hide();

        // It may open the next window, which the host would close again together with this one.
        if (_context.OnClose is { } onClose)
            _manager.DeferredCall(0, onClose);
    }

    /// <summary>
    /// Outside a barber visit the return is ignored, just as the close button is hidden there.
    /// </summary>
    protected override void OnNativeReturn()
    {
        if (_context.IsBarber)
            Hide();
    }

    private void UpdatePrice()
    {
        // The cost is rebuilt from nothing, and it stays 0 while free applications remain.
        // OnApplyClick later tests this same amount to choose between applying and paying.
        _cost.Clear();
        if (Player.FreeCustomizationsLimitReached)
            _cost.Add(_manager.RunningWorld.References.ShopV2Common.CustomizationGoldPrice);
        _priceRoot.SetActive(_cost.Cost > 0);
        _priceLabel.ShowNumber(_cost.Cost);
    }

    private void UpdateState()
    {
        // The demo equipment goes to the preview alone, and only while the toggle is on.
        _preview.Dress(_selectors.Look, _topArmorToggle.Toggle.IsOn ? _manager.RunningWorld.References.Customization.DemoEquip : null);
        UpdateButtons();
    }

    // The first choice has no other way out, so it can be confirmed as it is.
    private void UpdateButtons()
    {
        _nameLabel.SetLocalizedText(TextHelper.NoParse(_renameStrategy.CurrentName));
        // A null reason leaves the button open; only a barber visit with nothing changed gets a
        // reason.
        _applyButton.SetBlocked(IsChanged || !_context.IsBarber ? null : "ui_customization_unchanged".ToLocalized());
    }

    private void OnTopArmorToggled()
    {
        _manager.SoundManager.PlayClickSound();
        UpdateState();
    }

    private void OnCloseClick()
    {
        _manager.SoundManager.PlayClickSound();
        Hide();
    }

    private void OnRenameClick()
    {
        _manager.SoundManager.PlayClickSound();
        _manager.DialogsManager.Get<RenameDialogController>()?.Show(_renameStrategy);
    }

    private void OnApplyClick()
    {
        _manager.SoundManager.PlayClickSound();
        var choice = new Choice(_renameStrategy.CurrentName, _selectors.Look);
        // With nothing changed the window closes at no cost, but before the first application it
        // must go on, so that SetCustomizationApplied still runs.
        if (!IsChanged && Player.FirstTimeCustomizationApplied)
            Hide();
        else if (_cost.Cost == 0)
            ApplyCustomization(choice);
        else if (Payment.MayExplainShortage(_cost.Cost))
            Purchase(choice);
        else
            AskToPay(choice);
    }

    /// <summary>
    /// Purchase is handed over as the callback of the gold request. The choice goes along as the
    /// stash that RestoreDonutStash takes back, and a redirect hides this window.
    /// </summary>
    private void AskToPay(Choice choice) =>
        _manager.DialogsManager.DonutDealer.GoldHandle("customization", _cost.Cost, () => Purchase(choice), new()
        {
            Stash = choice, AnalyticsVia = "coins_click", AnalyticsSubVia = "donut", OnRedirectCallback = Hide,
        });

    /// <summary>
    /// The request carries the applied count and the price along with its two result callbacks.
    /// ApplyCustomization is handed to Pay, not called here, so the look and name stay as they are
    /// until Pay runs it.
    /// </summary>
    private void Purchase(Choice choice) => Payment.Pay(
        (onSuccess, onError) =>
            _manager.GoldShopManager.ServerWallets.RequestBuyCustomization(Player.CustomizationsApplied, _cost.Cost, onSuccess, onError),
        _manager.IngameMaintenance.UseCases.Customization,
        () => ApplyCustomization(choice));

    /// <summary>
    /// Writes to the player's model first and hides last, so an OnClose callback that follows from
    /// hiding finds the new look and name in place.
    /// </summary>
    private void ApplyCustomization(Choice choice)
    {
        var look = choice.Look;
        Player.Character.Customization.ApplyV2(look.Gender, look.SkinColor, look.HairColor, look.Bodyparts);
        Player.NameChangeCount++;
        Player.SetPlayerName(choice.Name);
        Player.SetCustomizationApplied();
        // Outside a barber visit the selected pet preset, if there is one, is passed on to the
        // tutorial; a barber visit leaves that selection alone.
        if (!_context.IsBarber && _manager.RunningWorld.References.Customization.SelectedPetPreset is { } preset)
            _manager.RunningWorld.Tutorial.SetInitialSelectedPetPreset(preset.Id);
        Hide();
    }

    /// <summary>What is being paid for. It outlasts a visit to the shop.</summary>
    private sealed record Choice(string Name, CustomizationModel Look) : ShopV2DonutContextStash;
}
