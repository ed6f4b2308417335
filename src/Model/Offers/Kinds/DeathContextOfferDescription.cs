/*
 * Adds to the common offer settings the list of death reasons, parsed from text into enum values.
 */
namespace Murvel.Model.Offers.Kinds;

/// <summary>The deaths that bring an offer.</summary>
[TypeKey<ContextOfferDescription>("death")]
public sealed class DeathContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Case doesn't matter, but a name that DeathReason lacks makes Enum.Parse throw, so the
    /// description can't be built.
    /// </summary>
    public IReadOnlyList<DeathReason> DeathReasons { get; } =
        node.GetNode("death").GetStringList("reasons").ConvertAll(reason => Enum.Parse<DeathReason>(reason, ignoreCase: true));
}
