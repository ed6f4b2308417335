using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>The subscription of a VIP. Only old saves have an active one, and it ends at their first update.</summary>
public sealed class VipSubscription(VipSubscriptionData data)
{
    public bool Active => data.Active;

    /// <summary>Seconds of paid time that are set aside while the subscription runs.</summary>
    public double StashTime => data.StashTime;

    public double SubscriptionEndTs
    {
        get
        {
            if (Active)
                GameLog.Warning("VipSubscription subscription EndTs is not implemented");
            return 0;
        }
    }

    public void SetSubscriptionActive(bool active)
    {
        data.Active = active;
        if (!active)
            data.StashTime = 0;
    }

    public void AddStashTime(double seconds) => data.StashTime += seconds;
}
