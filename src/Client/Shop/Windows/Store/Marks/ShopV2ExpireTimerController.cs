using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The time until a pack leaves the shop, if its design shows that.</summary>
public sealed class ShopV2ExpireTimerController : ShopV2FboExpireTimerController
{
    protected override bool IsShown(ShopV2PackModel pack) => pack.Description.ShowExpireTimer && base.IsShown(pack);

    protected override void Write(Text text, long seconds)
    {
        if (Pack?.Description.LinkExpireTimerToCooldownPackId is [_, ..])
            text.SetTimePeriod(seconds, "ui_expire_timer_linked");
        else
            base.Write(text, seconds);
    }
}
