using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The badge on the shop's button, shown once a day while a chain offer runs.</summary>
public sealed class ShopV2SaleBadgeModel(ShopV2Data data, World world)
{
    public event Action? OnVisibilityChanged;

    public bool IsActive =>
        world.Player.ChainOffersModel.CurrentOffer is not null
            && TsNow.GetDaysSinceUtc(world.TsNow.Now, data.LastDisplayedSaleBadgeTs, 0) > 0;

    public void OnShopButtonClicked()
    {
        if (!IsActive)
            return;
        data.LastDisplayedSaleBadgeTs = world.TsNow.Now;
        OnVisibilityChanged?.Invoke();
    }
}
