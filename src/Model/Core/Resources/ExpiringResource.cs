using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>An amount that falls back to 0 one period after its last change.</summary>
[TypeKey<Resource>("expiring_resource")]
public sealed class ExpiringResource(ExpiringResourceDescription description, ExpiringResourceData data, World world)
    : Resource(description)
{
    public override double Amount
    {
        // Reading can write: with a period of 60 and a change at 100, a read at 160 stores 0,
        // restarts the period and raises AmountChanged.
        get
        {
            if (world.TsNow.Now - data.Ts >= description.Period)
                Amount = 0;
            return data.Amount;
        }
        set
        {
            // Set before storing, so that a handler reading Amount sees the new time.
            data.Ts = world.TsNow.Now;
            Store(ref data.Amount, value);
        }
    }
}
