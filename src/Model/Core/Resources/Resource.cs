using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>One of the player's named counters, over its saved record.</summary>
[TypeFamily(typeof(ResourceDescription), typeof(ResourceData), typeof(World))]
public abstract class Resource(ResourceDescription description)
{
    /// <summary>Gives the resource, the old amount and the new one.</summary>
    public event Action<Resource, double, double>? AmountChanged;

    public ResourceDescription Description { get; } = description;

    public abstract double Amount { get; set; }

    protected void CallAmountChanged(double oldAmount, double newAmount) => AmountChanged?.Invoke(this, oldAmount, newAmount);

    /// <summary>Writes the saved amount and announces it, changed or not.</summary>
    protected void Store(ref double saved, double value)
    {
        var old = saved;
        saved = value;
        CallAmountChanged(old, value);
    }
}
