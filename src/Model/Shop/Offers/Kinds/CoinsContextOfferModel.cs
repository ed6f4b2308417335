/*
 * Watches the balance in two steps: a drop below the threshold registers a delayed callback, and
 * when that fires, RecheckDonut tells whether the balance is still low.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the premium currency has run low, and is still low a while later.</summary>
[TypeKey<ContextOfferModel>("coins")]
public sealed class CoinsContextOfferModel(
    CoinsContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world), ITimeDelayElapsedReceiver
{
    public event Action? OnTimeDelayElapsed;

    public bool RecheckTriggered { get; private set; }

    public void DonutChanged(double oldValue, double newValue)
    {
        // Only the crossing counts: with a threshold of 100, going from 120 to 80 starts the wait,
        // but from 80 to 60 doesn't.
        if (oldValue >= description.BalanceThreshold && description.BalanceThreshold > newValue)
            World.Player.ContextOffersSystem.RegisterTimeDelayCallback(this, World.TsNow.Now + description.BalanceRecheckDelay);
    }

    public void TimeDelayElapsed()
    {
        // Set before the event, so that a handler can call RecheckDonut at once.
        RecheckTriggered = true;
        OnTimeDelayElapsed?.Invoke();
    }

    public bool RecheckDonut()
    {
        // The flag is used up here, so a second call returns false until the next delay has
        // elapsed.
        bool isDue = RecheckTriggered;
        RecheckTriggered = false;
        return isDue && World.Player.Donut.Amount < description.BalanceThreshold;
    }
}
