/*
 * Keeps no amount of its own: reads and writes go to the StaticResourceData it was given. The
 * Amount setter and PrivateApplyTransactionalSet end in the same Store call, but only the setter
 * looks at the lock flag.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>A plain amount.</summary>
[TypeKey<Resource>("static_resource")]
public sealed class StaticResource(ResourceDescription description, StaticResourceData data) : Resource(description)
{
    private bool _privateSet;

    public override double Amount
    {
        get => data.Amount;
        set
        {
            // With the lock on, even an addition through Amount throws, while reading still works.
            if (_privateSet)
                throw new InvalidOperationException($"StaticResource: usual set to resource \"{Description.Id}\" denied");
            PrivateApplyTransactionalSet(value);
        }
    }

    /// <summary>Makes <see cref="PrivateApplyTransactionalSet"/> the only way to change the amount.</summary>
    public void SetPrivateSet(bool enabled) => _privateSet = enabled;

    public void PrivateApplyTransactionalSet(double value) => Store(ref data.Amount, value);
}
