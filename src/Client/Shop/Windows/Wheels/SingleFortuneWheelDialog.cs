using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A wheel that is spun once at a time. If that costs tokens, it shows how many the player has.</summary>
[TypeKey<DialogController>(SingleFortuneWheelDialog.Id)]
public sealed class SingleFortuneWheelDialog : FortuneWheelDialog
{
    public const string Id = "fortune_wheel";

    [Authored] private SceneObject? _tokens;
    [Authored] private Text? _tokenCount;
    [Authored] private Button? _buyButton;

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_buyButton, nameof(Button.Clicked), OnBuyClick);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _tokens?.SetActive(Model is { Mode: FortuneWheelMode.Token });
        _buyButton?.Owner.SetActive(Model?.Description.ShopCategoryId is [_, ..]);
        ListenWhileShown(
            _manager.RunningPlayer.Character.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => ShowTokens());
        ShowTokens();
    }

    private void ShowTokens()
    {
        if (_manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(Model?.Description.SpinStackItemId ?? "") is { } token)
        {
            var name = token.GetName(_manager.RunningPlayer.BattlepassLevel).ToLocalized();
            _tokenCount?.SetLocalizedText("ui_fortune_wheel_tokens".ToLocalized(name, Model!.GetSpinStackAmount()));
        }
    }

    private void OnBuyClick()
    {
        if (Model?.Description.ShopCategoryId is { } category)
            _manager.DialogsManager.RedirectToShop("coins_click", category, category);
    }
}
