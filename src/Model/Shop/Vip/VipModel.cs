/*
 * Joins a membership's description to its saved data and holds its active flag. VipTime works out
 * the remaining time and calls back into SetActive, which enters the VIP in VipsModel or takes it
 * out. VipsModel passes in server states and updates the active VIPs.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One membership; active while it has time left.</summary>
public sealed class VipModel
{
    private readonly VipsModel _vips;

    public VipModel(VipDescription description, VipData data, VipsModel vips, World world)
    {
        (Description, _vips) = (description, vips);
        if (description.Time is not null)
        {
            Time = new VipTime(data.Time ??= new VipTimeData(), this, world);
            // May call RegisterVip before this constructor ends, so _vips and Time must be set by
            // now.
            Time.UpdateVipActivity();
        }

        if (description.Subscription is not null)
            Subscription = new VipSubscription(data.Subscription ??= new VipSubscriptionData());
    }

    public event Action? OnActiveChanged;

    public VipDescription Description { get; }

    public bool IsActive { get; private set; }

    public VipTime? Time { get; }

    public VipSubscription? Subscription { get; }

    public void SetActive(bool enabled)
    {
        // UpdateVipActivity calls this on each update; without the guard an active VIP would be
        // registered again each time.
        if (IsActive == enabled)
            return;

        IsActive = enabled;
        if (enabled)
            _vips.RegisterVip(this);
        else
            _vips.UnregisterVip(this);
        OnActiveChanged?.Invoke();
    }

    public void SetVipState(VipState state) => Time?.SetEndTs(state.EndTs);

    public void Update()
    {
        if (Time is null)
            return;

        // Ending the subscription zeroes the stash time that RemainingTime includes, so it comes
        // before the activity check.
        if (Subscription is { Active: true } && Time.Now > Subscription.SubscriptionEndTs)
            Subscription.SetSubscriptionActive(false);
        Time.UpdateVipActivity();
    }
}
