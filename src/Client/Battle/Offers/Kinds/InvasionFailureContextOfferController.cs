/*
 * Carries a failure from the moment of death to the next quiet moment after loading, by a flag in
 * the model. Only a death while under attack counts.
 */
namespace Murvel.Client.Battle.Offers.Kinds;

/// <summary>Comes when the player wakes after falling in an invasion.</summary>
[TypeKey<ContextOfferController>("invasion_failure")]
public sealed class InvasionFailureContextOfferController(InvasionFailureContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly InvasionFailureContextOfferModel _model = model;

    public override void PlayerDeath(DeathReason reason)
    {
        if (Player.Invasion.IsUnderAttack)
            _model.InvasionFailure();
    }

    public override void WhenNothingOnScreenOnLoad()
    {
        // The flag is read before it is cleared, so one failure enables the offer once.
        EnableIf(_model.InvasionFailureMatchedInSession);
        _model.ClearInvasionFailureMatchedInSession();
    }
}
