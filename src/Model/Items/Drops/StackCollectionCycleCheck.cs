using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>A drop table that leads back to itself could go on dropping for ever.</summary>
public sealed class StackCollectionCycleCheck : IDesignCheck
{
    public void Check(References references, DesignReport report) => report.ExpectNoCycles(
        references.StackCollections,
        collection => collection.Slots.SelectMany(slot => slot.Items).Select(item => item.NextStackCollectionId));
}
