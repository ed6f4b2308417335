/*
 * Lists the boxes of a pack, built from one template, and keeps them in step with its sales.
 * OnShow listens to the pack and SetLevel refills the row from its current state after each sale
 * or cooldown change. A sale leaves the window open until the pack goes on cooldown.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A row of boxes, of which each purchase opens the next.</summary>
[TypeKey<DialogController>("shop_v2_mystery_box_pack")]
public sealed class ShopV2MysteryBoxPackDialog : ShopV2CommonPackDialog
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2MysteryBoxPackDialogItemController _itemTemplate;

    private InstantiableUiList<ShopV2MysteryBoxPackDialogItemController> _items = null!;

    protected override void OnInit()
    {
        base.OnInit();
        _items = new(_itemTemplate, _itemsRoot, _manager);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _name.SetTerm(_pack?.Description.AltName);
        ListenWhileShown(_pack, nameof(ShopV2PackModel.OnSold), OnSold);
        ListenWhileShown(_pack, nameof(ShopV2PackModel.OnCooldown), SetLevel);
        SetLevel();
    }

    protected override void OnHide()
    {
        // Ends a HideOnFocus that is still waiting, so it can't hide a later showing.
        StopAll();
        base.OnHide();
    }

    /// <summary>
    /// Left empty on purpose: the inherited one hides the window, but here the next box can be
    /// bought at once.
    /// </summary>
    protected override void AfterPurchase()
    {
    }

    private void SetLevel()
    {
        if (_pack is not { } pack || _analyticsContext is not { } source)
            return;
        _items.Fill(Enumerable.Range(0, pack.Description.BasketIds.Count), (box, level) => box.Setup(pack, level, source));
        // The clamp keeps the index in the row: with 5 boxes and 5 sold it selects box 4, the
        // last. A pack needs at least one box.
        Stage.Ui.Select(_items[pack.IsCooldown ? 0 : Math.Clamp(pack.SoldAmount, 0, pack.Description.BasketIds.Count - 1)].Owner);
    }

    private void OnSold(ShopV2PackModel pack)
    {
        SetLevel();
        if (pack.IsCooldown)
            Run(HideOnFocus());
    }

    /// <summary>After the last box it stays behind the result, and goes when the player comes back to it.</summary>
    private IEnumerator HideOnFocus()
    {
        // Waits a frame before the first check, as this window may still be on top when the sale
        // is reported.
        do
            yield return null;
        while (_manager.DialogsManager.GetTopmostModalDialog() != this);
        Hide();
    }
}
