/*
 * Turns the listed ids into quantile records when the rule is built, then looks for the player's
 * current quantile among them. An empty list never holds.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player belongs to one of the listed payer quantiles.</summary>
[TypeKey<IRequirement>("payer_quantile")]
public sealed class PayerQuantileRequirement(RawNode node, References references) : Requirement(node)
{
    private readonly List<QuantileDescription> _quantiles = node.GetStringList("quantiles").ConvertAll(id => references.Quantiles[id]);

    public override bool Check(IEntity entity, World world) => _quantiles.Contains(world.Player.Quantile);
}
