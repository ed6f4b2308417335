/*
 * Announces a shop pack for the moment when its cooldown, read from the player's shop model, runs
 * out.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Behaviors.Decorators;

namespace Murvel.Client.Support;

/// <summary>The shop has its free gift again.</summary>
public sealed class DailyRewardNotification(string id, GameManager manager, string titleKey, string textKey, string shopPackId)
    : Notification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// Read anew at each use, so the delay follows the shop's current state; at zero there is
    /// nothing to wait for.
    /// </summary>
    private double Cooldown => Player.ShopV2Model.TryGetPackCooldownTime(shopPackId);

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(Cooldown);

    protected override bool OnCheck() => Cooldown > 0;
}
