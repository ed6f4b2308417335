/*
 * Keeps a shop button in step with what the player wears. Show subscribes to equipment changes and
 * runs UpdateView, which picks the pack and shows or hides the root. Init must come first, because
 * it supplies the manager that the rest works through.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Offers the backpack with a pocket for a second quick slot to a player who has none.</summary>
public sealed class ShopV2BackpackStashButtonController : ControllerBase
{
    private const string KioskId = InventoryBackpackOfferController.KioskId;

    [Authored] private SceneObject _root;
    [Authored] private Button _button;

    private GameManager _manager = null!;
    private ShopV2PackModel? _pack;

    private ShopV2KioskDescription? Kiosk => _manager.RunningWorld.References.ShopV2Kiosks.GetValueOrDefault(KioskId);

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Reads the pack at the click, so it opens the one that UpdateView stored last.
        Listen(_button, nameof(Button.Clicked), () => manager.ShowPack(_pack, Kiosk?.AnalyticsVia ?? "", Kiosk?.AnalyticsSubVia ?? ""));
    }

    public void Show()
    {
        // Ends the subscription of an earlier Show; otherwise repeated calls would add up and each
        // change would update the view several times.
        EndListeningWhileShown();
        ListenWhileShown(_manager.RunningPlayer.Character.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => UpdateView());
        UpdateView();
    }

    private void UpdateView()
    {
        var player = _manager.RunningPlayer;
        _pack = Kiosk is null || player.Character.IsSecondQuickCellEnabled
            ? null
            : player.ShopV2Model.GetOrCreatePackForCharacterKiosk(KioskId);
        // With no pack, or no backpack in it, null == true is false and the root is hidden.
        _root.SetActive(
            _pack?.GetPotentialItems().OfType<ShopV2BackpackItemModel>().FirstOrDefault()?.StackDescription.HasPocket() == true);
    }
}
