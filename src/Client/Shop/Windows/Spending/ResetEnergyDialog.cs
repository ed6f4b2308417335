/*
 * Takes its question, numbers, target and callback through the Show with arguments, while OnShow
 * reads the price, the advert and the balance from the running world each time the dialog opens.
 * Confirming hands RefillEnergy to the donut dealer, which may ask first, act at once or send the
 * player to the shop, and which runs it only when the price is affordable. The advert is a
 * separate path: the dialog hides first, and OnAdSuccess takes the energy without the dealer or
 * the callback.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Offers to refill the energy for travelling, for donuts or for an advert.</summary>
[TypeKey<DialogController>("reset_energy")]
public sealed class ResetEnergyDialog : ModalDialogController
{
    private const string PlacementId = "rewardedVideo_promo";

    [Authored] private Text _questionLabel;
    [Authored] private Text _energyHas;
    [Authored] private Text _energyNeed;
    [Authored] private Text _donateAmountLabel;
    [Authored] private Button _adsButton;
    [Authored] private Text _adsButtonAmount;
    [Authored] private Text _buyLabel;
    [Authored] private SceneObject _price;
    [Authored] private Text _amountLabel;

    /// <summary>
    /// Null means that there is no destination to check, so confirming goes straight to the dealer.
    /// </summary>
    private GlobalMapLocationDescription? _targetLocation;
    private Action<int>? _onEnergyBought;

    private World World => _manager.RunningWorld;

    private CoinDefinitionDescription Price => World.Player.Description.EnergyRefillPrice;

    private Resource? AdsWatched => World.Player.Resources.Get<StaticResource>("ads_count");

    /// <param name="term">Of the question.</param>
    /// <param name="amountHas">The player's energy.</param>
    /// <param name="amountNeed">What the run takes.</param>
    /// <param name="targetLocation">Where it leads.</param>
    /// <param name="onEnergyBought">Is told the energy from before the refill, which may be spent on top of it.</param>
    public void Show(string term, int amountHas, int amountNeed, GlobalMapLocationDescription? targetLocation, Action<int>? onEnergyBought)
    {
        (_targetLocation, _onEnergyBought) = (targetLocation, onEnergyBought);
        _questionLabel.Term = term;
        _energyHas.SetNumber(amountHas);
        _energyNeed.SetNumber(amountNeed);
        Show();
    }

    protected override void OnInit() => Listen(_adsButton, nameof(Button.Clicked), CallAds);

    protected override void OnShow()
    {
        _price.SetActive(Price.Price != 0);
        _amountLabel.SetNumber(Price.Price);
        // At a price of 0 the dealer neither asks nor pays, so the price is hidden and the label
        // changes with it.
        _buyLabel.Term = Price.Price != 0 ? "ui_buy_button" : "ui_button_shop_free_price";
        _confirmButton?.Owner.SetActive(World.GlobalMapMovement.CanSpeedupFromWalkToRunWithMaxPossibleOvercap());
        // With a limit of 3, the button shows at 2 adverts watched and hides at 3. Without the
        // resource the comparison with null is false, which hides it too.
        _adsButton.Owner.SetActive(AdsWatched?.Amount < GetAmount("brk2_refill_energy_ads_count"));
        _adsButtonAmount.SetNumber(World.GlobalMapMovement.EnergyOfAdvert);
        ShowBalance();
        ListenWhileShown(World.Player.Resources, nameof(ResourceCollection.Changed), (Resource _, double _, double _) => ShowBalance());
    }

    /// <summary>
    /// Target and callback are kept: after a visit to the shop the dealer reopens this dialog with
    /// the Show that takes no arguments, which sets neither again.
    /// </summary>
    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick()
    {
        base.OnConfirmButtonClick();
        if (_targetLocation is null || World.GlobalMapMovement.HaveEnoughTimeToGetToLocation(_targetLocation.Id, GlobalMapMovementType.Run))
            _manager.DialogsManager.DonutDealer.Handle("refill_energy", Price, RefillEnergy, new() { ModalDialogId = DialogId });
    }

    /// <summary>
    /// An id that the design data lacks counts as 0, and a fraction is cut off.
    /// </summary>
    private int GetAmount(string id) => (int)(World.References.Amounts.GetValueOrDefault(id)?.Amount.Generate(World.Player, World) ?? 0);

    private void ShowBalance() => _donateAmountLabel.SetNumber((int)World.Player.Donut.Amount);

    private void RefillEnergy()
    {
        _onEnergyBought?.Invoke(World.GlobalMapMovement.RefillEnergy());
        Hide();
    }

    private void CallAds()
    {
        if (!IsShow)
            return;
        Hide();
        _manager.AdsManager.ShowAdOrOffer("", PlacementId, null, OnAdSuccess, serverValidate: false);
    }

    private void OnAdSuccess() => World.GlobalMapMovement.TakeEnergyOfAdvert();
}
