/*
 * Remembers whether the latest reported death had one of the description's reasons, until the flag
 * is cleared or another death is reported.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes after a death.</summary>
[TypeKey<ContextOfferModel>("death")]
public sealed class DeathContextOfferModel(
    DeathContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool DeathMatchedInSession { get; private set; }

    /// <summary>
    /// Assigns the result instead of only raising the flag, so a death for another reason wipes out
    /// an earlier match.
    /// </summary>
    public void PlayerDeath(DeathReason reason) => DeathMatchedInSession = description.DeathReasons.Contains(reason);

    public void ClearDeathMatchedInSession() => DeathMatchedInSession = false;
}
