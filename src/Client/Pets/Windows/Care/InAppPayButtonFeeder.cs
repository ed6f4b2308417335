/*
 * Decides whether the pay button replaces the ordinary way of adding food. TryOffer checks the
 * feeder's type and the food against the workbench rules, builds a shop pack and shows the button.
 * _offered remembers the food on display until Hide or a completed payment clears it.
 */
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>Offers to fill the feeder for a price, for the one food that the design data sells that way.</summary>
public sealed class InAppPayButtonFeeder : ControllerBase
{
    [Authored] private ShopV2PayButtonsController _payButtons;

    private GameManager _manager = null!;
    private RecipeDescription? _offered;

    public event Action? PaymentCompleted;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _payButtons.Init(manager);
        Listen(_payButtons, nameof(_payButtons.OnPaymentCompleted), OnPaymentCompleted);
    }

    /// <summary>False, and hidden, for a food that isn't on offer.</summary>
    public bool TryOffer(WorkbenchBuildingModel? feeder, RecipeDescription? food)
    {
        // The same food keeps its button as it is, so frequent refreshes don't build a new pack or
        // set the button up again.
        if (food is not null && food == _offered)
            return true;

        Hide();
        var (rules, shop) = (_manager.RunningWorld.References.WorkbenchSystem, _manager.RunningPlayer.ShopV2Model);
        if (feeder is null || food is null
            || !rules.GetWorkbenchTypeHasFillFeederButton(feeder.Description.SubType, out var recipeId, out var transactionId)
            || recipeId != food.Id)
            return false;
        if (shop.TryCreateFeederPack(food.ResultId, rules.GetFillFeederPackStackAmount(), transactionId) is not { } pack)
        {
            Stage.Log.Error($"Missing shop pack for feeder food '{food.ResultId}'", this);
            return false;
        }

        _offered = food;
        Owner.SetActive(true);
        _payButtons.Setup(new(pack, pack.Payment, new("fill_feeder", food.ResultId, pack), ResultObserver: null));
        return true;
    }

    public void Hide()
    {
        _offered = null;
        _payButtons.OnHide();
        Owner.SetActive(false);
    }

    private void OnPaymentCompleted()
    {
        // The offer is cleared before listeners hear of the payment, so one that calls TryOffer at
        // once gets a new pack instead of the early return.
        _offered = null;
        PaymentCompleted?.Invoke();
    }
}
