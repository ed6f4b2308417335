/*
 * Fills a list of cells with the items it is given and opens the dialog. OnInit must have created
 * the list before Show can fill it.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Lists the items that a purchase brought.</summary>
[TypeKey<DialogController>("shop_v2_items_result")]
public sealed class ShopV2ItemsResultDialogController : ModalDialogController
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2PackItemController _itemTemplate;

    /// <summary>
    /// Makes its cells from the template under the root; Show hands it a new set each time.
    /// </summary>
    private InstantiableUiList<ShopV2PackItemController> _items = null!;

    public void Show(IEnumerable<ShopV2ItemModel> items)
    {
        _items.Fill(items, static (cell, item) => cell.Setup(item));
        Show();
    }

    protected override void OnInit() => _items = new(_itemTemplate, _itemsRoot, _manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
