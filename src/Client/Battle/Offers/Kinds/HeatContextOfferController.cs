/*
 * Supplies only the condition, boiling, and leaves the rest of the offer to the temperature base
 * class.
 */
namespace Murvel.Client.Battle.Offers.Kinds;

/// <summary>Comes when the player is boiling.</summary>
[TypeKey<ContextOfferController>("heat_offer")]
public sealed class HeatContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : TemperatureContextOfferController(model, environment)
{
    protected override bool IsSuffering => Player.Character.Temperature.IsBoiling;
}
