using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>An amount that grows back by one each period, up to a maximum. It may be set above the maximum.</summary>
[TypeKey<Resource>("recovery_resource")]
public sealed class RecoveryResource(RecoveryResourceDescription description, RecoveryResourceData data, World world)
    : Resource(description)
{
    public double MaxAmount { get; } = description.MaxAmount;

    /// <summary>Seconds for one unit.</summary>
    public double TimeRecovery { get; } = description.TimeRecovery;

    public override double Amount
    {
        get
        {
            Update(Now);
            return data.Amount;
        }
        set
        {
            if (data.Amount >= MaxAmount && value < MaxAmount)
                data.Ts = Now;
            StoreIfChanged(value);
        }
    }

    /// <summary>The time from which the next unit is counted.</summary>
    public double Ts
    {
        get
        {
            Update(Now);
            return data.Ts;
        }
    }

    private double Now => world.TsNow.Now;

    /// <summary>Adds the units that have recovered; the part of a period that has passed is kept.</summary>
    public void Update(double nowTs)
    {
        if (data.Amount >= MaxAmount)
            return;

        var elapsed = nowTs - data.Ts;
        var steps = Math.Max(0, Math.Floor(elapsed / TimeRecovery));
        data.Ts = nowTs - (elapsed % TimeRecovery);
        StoreIfChanged(Math.Min(data.Amount + steps, MaxAmount));
    }

    /// <summary>The amount in so many seconds from now.</summary>
    public double AmountAfterTime(double dt)
    {
        var amount = Amount;
        if (dt <= 0)
            return amount;
        return amount >= MaxAmount ? MaxAmount : Math.Min(Math.Floor((Now + dt - data.Ts) / TimeRecovery) + amount, MaxAmount);
    }

    /// <summary>When the resource will have recovered to an amount, or to its maximum if that is less.</summary>
    public double TsAtAmount(double amount)
    {
        var missing = Math.Min(amount, MaxAmount) - Amount;
        return missing <= 0 ? Now : data.Ts + (TimeRecovery * missing);
    }

    private void StoreIfChanged(double value)
    {
        if (value != data.Amount)
            Store(ref data.Amount, value);
    }
}
