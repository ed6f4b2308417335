/*
 * Splits a purchase into what a waiting request will use and what is left over. Show stores the
 * amount and the request before the dialog opens, because OnShow reads both. Nothing is paid while
 * it is open: OnHide hands the request to the dealer, whose TryApplyAction checks the price again
 * before it pays and acts.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Tells what the player bought and what of it goes to the request that sent him to the shop. Closing it completes that.</summary>
[TypeKey<DialogController>("shop_v2_donut_result")]
public sealed class ShopV2DonutResultDialogController : ModalDialogController
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _boughtBlock;
    [Authored] private SceneObject _addedBlock;

    /// <summary>Between them, and above.</summary>
    [Authored] private SceneObject[] _separators;
    [Authored] private Text _boughtAmount;
    [Authored] private Text _spentAmount;
    [Authored] private Text _spentReason;
    [Authored] private Text _addedAmount;

    private int _amountBought;
    private ShopV2DonutContext? _donutContext;

    public void Show(int amountAdded, ShopV2DonutContext? donutContext, string? spriteId)
    {
        (_amountBought, _donutContext) = (amountAdded, donutContext);
        if (!string.IsNullOrEmpty(spriteId))
            _icon.SetSprite(spriteId);
        Show();
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        // CheckPrice looks at the whole balance, not just at this purchase. With 100 bought and a
        // price of 30, the dialog shows 30 spent and 70 added; if the price is still out of reach,
        // spent is 0 and all 100 count as added.
        var isCovered = _donutContext is { DonutAmount: >= 1 } && _manager.DialogsManager.DonutDealer.CheckPrice(_donutContext, out _);
        var spent = isCovered ? _donutContext?.DonutAmount ?? 0 : 0;
        _boughtBlock.SetActive(isCovered);
        _addedBlock.SetActive(!isCovered || _amountBought > spent);
        // Comes after both blocks are set, since it reads their state: separators make sense only
        // between two visible blocks.
        foreach (var separator in _separators)
            separator.SetActive(_boughtBlock.ActiveSelf && _addedBlock.ActiveSelf);
        _boughtAmount.SetNumber(_amountBought);
        _spentAmount.SetNumber(spent);
        _spentReason.SetTerm(_donutContext?.Description.ResultDialogReason is [_, ..] reason ? reason : "ui_donut_result_spent");
        _addedAmount.SetNumber(_amountBought - spent);
    }

    protected override void OnHide()
    {
        // Copied and cleared before the action runs, so a further hide passes null, which the
        // dealer ignores.
        var context = _donutContext;
        (_amountBought, _donutContext) = (0, null);
        _manager.DialogsManager.DonutDealer.TryApplyAction(context);
    }
}
