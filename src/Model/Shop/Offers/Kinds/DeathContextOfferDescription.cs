/*
 * Reads from an offer's data which death reasons it answers to, as enum values that the death
 * model looks up when a death is reported.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The deaths that bring an offer.</summary>
[TypeKey<ContextOfferDescription>("death")]
public sealed class DeathContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Case doesn't matter in the names, but a name that DeathReason doesn't have makes Enum.Parse
    /// throw while the description is being built.
    /// </summary>
    public IReadOnlyList<DeathReason> DeathReasons { get; } =
        node.GetNode("death").GetStringList("reasons").ConvertAll(reason => Enum.Parse<DeathReason>(reason, ignoreCase: true));
}
