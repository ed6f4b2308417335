using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Takes things out of a chest, one at each click.</summary>
[TypeKey<DialogController>("shop_v2_gacha_result")]
public sealed class ShopV2GachaResultDialogController : ModalDialogController
{
    [Authored] private Text _headerLocalize;
    [Authored] private Text _descriptionLocalize;
    [Authored] private Text _count;
    [Authored] private Button _nextItemBtn;
    [Authored] private ShopV2GachaResultChestController _defaultChest;

    private ShopV2GachaResultChestController? _chest;
    private Queue<ShopV2GachaResultModel> _items = [];

    public void Show(string headerTerm, string resultTerm, string? chestId, IEnumerable<ShopV2GachaResultModel> items)
    {
        _chest = ShopV2GachaResultChestController.Replace(_chest, chestId, _defaultChest, _manager);
        _items = new(items);
        _headerLocalize.SetTerm(headerTerm);
        _descriptionLocalize.ShowTerm(resultTerm);
        Show();
    }

    protected override void OnInit() => Listen(_nextItemBtn, nameof(Button.Clicked), ClickNextItem);

    protected override void OnShow() => UpdateCount();

    protected override void OnHide() => _items.Clear();

    private void ClickNextItem()
    {
        if (!_items.TryDequeue(out var item))
        {
            Hide();
            return;
        }

        _chest?.Open(item);
        UpdateCount();
    }

    private void UpdateCount() => _count.SetLocalizedText("ui_gacha_result_items_left".ToLocalized(_items.Count));
}
