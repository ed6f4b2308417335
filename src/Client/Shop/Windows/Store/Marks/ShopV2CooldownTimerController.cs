using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The time until a pack can be bought again.</summary>
public sealed class ShopV2CooldownTimerController : ShopV2PackTimer
{
    protected override bool IsShown(ShopV2PackModel pack) => pack.IsCooldown;

    protected override double GetTimeLeft(ShopV2PackModel pack) => pack.GetCooldownTime();
}
