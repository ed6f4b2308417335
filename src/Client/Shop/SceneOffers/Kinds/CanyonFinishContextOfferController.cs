/*
 * Enables the offer on the challenge's finish event, with SetEnabled itself as the listener, so
 * neither the context nor an earlier enabling is tested first.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the canyon challenge ends.</summary>
[TypeKey<ContextOfferController>("canyon_offer")]
public sealed class CanyonFinishContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    public override void Init() => Listen(Player.CanyonChallengeModel, nameof(CanyonChallengeModel.OnChallengeFinish), SetEnabled);
}
