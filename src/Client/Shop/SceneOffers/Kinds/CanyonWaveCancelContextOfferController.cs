/*
 * Hands SetEnabled straight to the wave cancel event, so a repeated cancel raises the status event
 * again, and the context is left to IsAvailable to test.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a wave of the canyon challenge is lost.</summary>
[TypeKey<ContextOfferController>("canyon_offer_loose")]
public sealed class CanyonWaveCancelContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    public override void Init() => Listen(Player.CanyonChallengeModel, nameof(CanyonChallengeModel.OnWaveCancel), SetEnabled);
}
