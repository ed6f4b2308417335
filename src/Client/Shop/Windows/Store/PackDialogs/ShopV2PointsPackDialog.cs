/*
 * Adds to the common pack window the event coin that the pack's first potential item tracks. Setup
 * looks the coin up and shows its amount and icon, or hides the block if there is none.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells something that also scores points in an event.</summary>
[TypeKey<DialogController>("shop_v2_points_pack")]
public sealed class ShopV2PointsPackDialog : ShopV2CommonPackDialog
{
    [Authored] private SceneObject _points;
    [Authored] private Image _pointIcon;
    [Authored] private Text _pointCount;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        // Marks the pack as watched already at Setup, not at OnShow.
        pack.SetWatched(true);
        var coin = _manager.RunningWorld.References.CoinDefinitions.GetValueOrDefault(
            pack.GetPotentialItems().FirstOrDefault()?.TrackingCoinId ?? "");
        _points.SetActive(coin is not null);
        _pointCount.Value = $"+{coin?.Amount}";
        // Falls back to the pack's small icon if the coin or its type is missing.
        _pointIcon.SetSprite(coin?.CoinType?.Icon ?? pack.Description.SmallIcon);
    }
}
