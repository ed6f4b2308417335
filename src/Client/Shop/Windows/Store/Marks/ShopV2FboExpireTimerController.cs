/*
 * Feeds the time to an offer's end both to the base's countdown text and, if the template has one,
 * to a FancyTimerController, through the Write that the base's Show calls.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>The time until an offer ends, in four fields where there is room for them.</summary>
public class ShopV2FboExpireTimerController : ShopV2PackTimer
{
    [Authored] private FancyTimerController? _timer;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _timer?.Init(manager);
    }

    /// <summary>
    /// With UseExpirationStartTs set, the mark stays hidden until the start is above zero, even if
    /// time is left.
    /// </summary>
    protected override bool IsShown(ShopV2PackModel pack) =>
        !pack.IsHangedOffer() && pack.GetExpiringTime() > 0
        && (!pack.Description.UseExpirationStartTs || pack.ExpirationStartTs > 0);

    protected override double GetTimeLeft(ShopV2PackModel pack) => pack.GetExpiringTime();

    protected override void Write(long seconds)
    {
        base.Write(seconds);
        _timer?.Setup((int)seconds);
    }
}
