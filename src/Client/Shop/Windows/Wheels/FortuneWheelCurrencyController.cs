using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>How many of a wheel's tokens the player has, and the way to more of them.</summary>
public sealed class FortuneWheelCurrencyController : ControllerBase
{
    [Authored] private Text _tokenCount;
    [Authored] private Button _buyButton;

    private GameManager _manager = null!;
    private FortuneWheelModel? _model;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_buyButton, nameof(Button.Clicked), OnBuyClick);
    }

    /// <summary>It follows the backpack until it is switched off. A wheel that is spun for donuts has none.</summary>
    public void Show(FortuneWheelModel? model)
    {
        _model = model;
        Owner.SetActive(model is { Mode: FortuneWheelMode.Token });
        if (!Owner.ActiveSelf)
            return;
        _buyButton.Owner.SetActive(model!.Description.ShopCategoryId is [_, ..]);
        ListenWhileShown(
            _manager.RunningPlayer.Character.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => ShowTokens(model));
        ShowTokens(model);
    }

    private void ShowTokens(FortuneWheelModel model)
    {
        if (!_manager.RunningWorld.References.InventoryStacks.TryGetValue(model.Description.SpinStackItemId, out var token))
            return;
        var name = token.GetName(_manager.RunningPlayer.BattlepassLevel).ToLocalized();
        _tokenCount.SetLocalizedText("ui_fortune_wheel_tokens".ToLocalized(name, model.GetSpinStackAmount()));
    }

    private void OnBuyClick()
    {
        if (_model?.Description.ShopCategoryId is { } category)
            _manager.DialogsManager.RedirectToShop("coins_click", category, category);
    }
}
