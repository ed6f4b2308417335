using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The smallest of its parts. "ignore_zero" passes over those that aren't positive, but never over the first.</summary>
[TypeKey<IAmount>("min")]
public sealed class MinAmount(RawNode node, References references) : ExtremeAmount(node, references)
{
    private readonly bool _ignoreZeroValue = node.GetBool("ignore_zero");

    protected override bool Beats(double value, double best) => value < best && (!_ignoreZeroValue || value > 0);
}
