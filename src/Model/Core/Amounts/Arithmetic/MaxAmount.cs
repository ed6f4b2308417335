/*
 * Supplies the test for ExtremeAmount's loop; as it is strict, the earlier of two equal values
 * stays.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The largest of its parts.</summary>
[TypeKey<IAmount>("max")]
public sealed class MaxAmount(RawNode node, References references) : ExtremeAmount(node, references)
{
    protected override bool Beats(double value, double best) => value > best;
}
