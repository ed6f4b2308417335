/*
 * Shows a queue of results that the player takes from a chest. Show sets up the chest and fills
 * the queue; each click on the next button opens the chest for one item and lowers the count after
 * a delay. The confirm button empties the queue at once and closes the dialog a little later, or
 * closes it immediately if nothing is left. Only the display is affected, since the queue is a
 * copy.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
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

    /// <summary>Seconds in which the chest opens.</summary>
    [Authored] private float _updateCountDelay = 0.5f;

    /// <summary>Seconds in which the player sees the empty chest, when all is taken at once.</summary>
    [Authored] private float _closeDelay = 0.5f;

    private ShopV2GachaResultChestController? _chest;
    private Queue<ShopV2GachaResultModel> _items = [];

    public void Show(string headerTerm, string resultTerm, string? chestId, IEnumerable<ShopV2GachaResultModel> items)
    {
        // The previous chest is passed in so that it can be removed. It is null at the first call,
        // and kept after hiding for the next one.
        _chest = ShopV2GachaResultChestController.Replace(_chest, chestId, _defaultChest, _manager);
        _items = new(items);
        _headerLocalize.SetTerm(headerTerm);
        _descriptionLocalize.ShowTerm(resultTerm);
        // Off when the queue is empty, both here and after the last item, which leaves the confirm
        // button to close the dialog.
        _nextItemBtn.Interactable = _items.Count > 0;
        Show();
    }

    protected override void OnInit() => Listen(_nextItemBtn, nameof(Button.Clicked), ClickNextItem);

    protected override void OnShow() => UpdateCount();

    protected override void OnHide()
    {
        // Ends delayed updates and a pending delayed hide, which could otherwise close the dialog
        // after it was shown again.
        StopAll();
        _items.Clear();
    }

    /// <summary>Takes all at once.</summary>
    protected override void OnConfirmButtonClick()
    {
        _manager.SoundManager.PlayClickSound();
        if (_items.Count == 0)
        {
            Hide();
            return;
        }

        // The remaining items are not shown one by one; the count drops to 0 and stays visible for
        // the closing delay.
        _items.Clear();
        UpdateCount();
        Run(HideLater());
    }

    private void ClickNextItem()
    {
        // Reached with an empty queue when the button is clicked during the closing delay; the
        // dialog then closes at once.
        if (!_items.TryDequeue(out var item))
        {
            Hide();
            return;
        }

        _chest?.Open(item);
        _nextItemBtn.Interactable = _items.Count > 0;
        Run(UpdateCountLater());
    }

    private void UpdateCount() => _count.SetNumber(_items.Count);

    private IEnumerator UpdateCountLater()
    {
        yield return Wait.Seconds(_updateCountDelay);
        // Reads the queue after the delay. With 3 items and two quick clicks, both updates show 1.
        UpdateCount();
    }

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(_closeDelay);
        Hide();
    }
}
