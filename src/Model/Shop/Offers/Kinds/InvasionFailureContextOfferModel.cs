/*
 * Holds one flag that a failed defence raises and that stays up, however many failures follow,
 * until it is cleared explicitly.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes after a death in defence of the home.</summary>
[TypeKey<ContextOfferModel>("invasion_failure")]
public sealed class InvasionFailureContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// Lives only in this object and isn't written to the offer's data, so a new model starts with
    /// false.
    /// </summary>
    public bool InvasionFailureMatchedInSession { get; private set; }

    public void InvasionFailure() => InvasionFailureMatchedInSession = true;

    public void ClearInvasionFailureMatchedInSession() => InvasionFailureMatchedInSession = false;
}
