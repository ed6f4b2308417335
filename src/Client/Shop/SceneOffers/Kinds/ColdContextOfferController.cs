/*
 * Supplies only the condition, freezing, which the temperature base class tests at Init, on debuff
 * changes and after its arrival delay.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player is freezing.</summary>
[TypeKey<ContextOfferController>("cold_offer")]
public sealed class ColdContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : TemperatureContextOfferController(model, environment)
{
    protected override bool IsSuffering => Player.Character.Temperature.IsFreezing;
}
