/*
 * Marks the offer as activated when the stat's points pass the model's check, then waits for an
 * empty screen to enable it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a stat reaches a number of points.</summary>
[TypeKey<ContextOfferController>("stats_offer")]
public sealed class StatsContextOfferController(StatsContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly StatsContextOfferModel _model = model;

    private HardPointStatModel? Stat => Player.Character.Stats.GetHardPointStat(_model.Description.StatId);

    public override void Init() => Listen(Stat, nameof(HardPointStatModel.AmountChanged), OnStatChanged);

    /// <summary>
    /// Asks again for an activation that is still waiting; the request comes one second after the
    /// loading screen.
    /// </summary>
    public override void AfterLoadingScreenVanishes() => CallLater(1, RequestIfActivated);

    public override void WhenNothingOnScreenOnRequest()
    {
        SetEnabled();
        // Ends the wait, so later stat changes don't repeat the request.
        _model.SetActivated(false);
    }

    private void OnStatChanged()
    {
        if (_model.Check(Stat!.HardPoints) && CanBeEnabled)
            _model.SetActivated(true);
        // Runs even if the check failed, since an earlier activation may still be waiting.
        RequestIfActivated();
    }

    private void RequestIfActivated()
    {
        if (_model.IsActivated && !IsEnabled)
            RequestEmptyScreen();
    }
}
