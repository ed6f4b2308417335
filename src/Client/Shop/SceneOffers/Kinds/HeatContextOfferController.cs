/*
 * Gives the temperature base class its condition, boiling; when to test it and whether to enable
 * the offer are decided there.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player is boiling.</summary>
[TypeKey<ContextOfferController>("heat_offer")]
public sealed class HeatContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : TemperatureContextOfferController(model, environment)
{
    protected override bool IsSuffering => Player.Character.Temperature.IsBoiling;
}
