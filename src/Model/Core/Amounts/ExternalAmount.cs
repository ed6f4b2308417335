using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named amount. It is looked up when generated, so named amounts may use each other in any order.</summary>
[TypeKey<IAmount>("external")]
public sealed class ExternalAmount : Amount
{
    private readonly References _references;

    public ExternalAmount(RawNode node, References references)
        : base(node) =>
        (AmountId, _references) = (node.GetId<AmountContainer>("amount_id"), references);

    public ExternalAmount(string amountId, References references) => (AmountId, _references) = (amountId, references);

    public string AmountId { get; }

    public override double Generate(IEntity entity, World world) => _references.Amounts[AmountId].Amount.Generate(entity, world);
}
