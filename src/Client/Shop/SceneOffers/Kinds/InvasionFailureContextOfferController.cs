using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player wakes after falling in an invasion.</summary>
[TypeKey<ContextOfferController>("invasion_failure")]
public sealed class InvasionFailureContextOfferController(InvasionFailureContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly InvasionFailureContextOfferModel _model = model;

    public override void PlayerDeath(DeathReason reason)
    {
        // The invasion may have heard of the death first, and ended its attack.
        if (Player.Invasion is { IsUnderAttack: true } or { IsInvasionResults: true, StatisticsModel.PlayerDied: true })
            _model.InvasionFailure();
    }

    public override void WhenNothingOnScreenOnLoad()
    {
        EnableIf(_model.InvasionFailureMatchedInSession);
        _model.ClearInvasionFailureMatchedInSession();
    }
}
