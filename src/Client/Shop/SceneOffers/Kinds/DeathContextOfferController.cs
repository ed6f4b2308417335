/*
 * Lets the model judge a death when it happens, and acts on its verdict at the first empty screen
 * after loading.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player wakes after a death.</summary>
[TypeKey<ContextOfferController>("death")]
public sealed class DeathContextOfferController(DeathContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly DeathContextOfferModel _model = model;

    public override void PlayerDeath(DeathReason reason) => _model.PlayerDeath(reason);

    public override void WhenNothingOnScreenOnLoad()
    {
        EnableIf(_model.DeathMatchedInSession);
        // Cleared even if the offer wasn't enabled, so a death gets one try.
        _model.ClearDeathMatchedInSession();
    }
}
