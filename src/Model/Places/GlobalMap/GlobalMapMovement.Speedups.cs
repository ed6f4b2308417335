/*
 * Prices the rest of a walk in energy or fuel and, once that is paid, has RoadModel continue it as
 * a run or a ride. The prices are worked out from the remaining walk distance on each call, before
 * the road is changed. A run that the energy can't cover goes through the energy dialog, whose
 * callback tries again with the overcap it is given; a ride without enough fuel is just refused.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <content>Running or riding the rest of a walk.</content>
public sealed partial class GlobalMapMovement
{
    public int EnergyOfAdvert =>
        (int)(_world.References.Amounts.GetValueOrDefault("brk2_refill_energy_ads_reward")?.Amount.Generate(_world.Player, _world) ?? 0);

    /// <summary>The seconds of running that have to be paid for.</summary>
    public float GetSpeedupFromWalkToRunTime() => IsRunningFree ? 0 : RoadModel.GetRemainingWalkDistance() / SpeedCalculator.GetRunSpeed();

    public int GetSpeedupFromWalkToRunEnergyPrice() => GetSpeedupFromWalkToRunEnergyPrice(GetSpeedupFromWalkToRunTime());

    /// <summary>
    /// Rounds a started unit up: 45 seconds at 10 seconds per energy are 4.5, so the price is 5.
    /// </summary>
    public int GetSpeedupFromWalkToRunEnergyPrice(float seconds) => Ceiling(seconds / GlobalMapDescription.SecondsPerEnergy);

    /// <summary>Whether one refill of energy would be enough.</summary>
    public bool CanSpeedupFromWalkToRunWithMaxPossibleOvercap() => Energy + EnergyMax >= GetSpeedupFromWalkToRunEnergyPrice();

    /// <summary>
    /// Needs either an advert left to watch or a price that one refill covers. A player without the
    /// counter has watched 0; without a limit in the design, only the refill counts.
    /// </summary>
    public bool ResetEnergyDialogCheckIsAvailable()
    {
        var player = _world.Player;
        var watched = player.Resources.TryGetValue("ads_count", out var count) ? count.Amount : 0;
        return (_world.References.Amounts.TryGetValue("brk2_refill_energy_ads_count", out var limit)
                && watched < (int)limit.Amount.Generate(player, _world))
            || CanSpeedupFromWalkToRunWithMaxPossibleOvercap();
    }

    /// <summary>A player who lacks the energy is offered some.</summary>
    public void TrySpeedupFromWalkToRun(Action? onSuccess)
    {
        if (!RoadModel.CanSpeedupFromWalkToRun())
            return;

        var price = GetSpeedupFromWalkToRunEnergyPrice();
        if (Energy >= price)
        {
            Run(0);
        }
        else if (ResetEnergyDialogCheckIsAvailable())
        {
            _world.Providers.Dialogs.ResetEnergyDialogShow("ui_buy_energy_dialog_question", Energy, price, null, overcap =>
            {
                // The price is asked again, since the walk may have gone on while the dialog was
                // open. With Energy refilled to 100 and an overcap of 30, a price of 120 passes
                // and SpendEnergy leaves 10.
                if (Energy + overcap > GetSpeedupFromWalkToRunEnergyPrice())
                    Run(overcap);
            });
        }

        void Run(int overcap)
        {
            SpeedupFromWalkToRun(overcap);
            onSuccess?.Invoke();
        }
    }

    public void SpeedupFromWalkToRun(int energyOvercap)
    {
        SpendEnergy(GetSpeedupFromWalkToRunEnergyPrice(), energyOvercap);
        RoadModel.SpeedupFromWalk(isRide: false);
    }

    public float GetSpeedupFromWalkToRideTime() =>
        Transport.IsActive ? RoadModel.GetRemainingWalkDistance() / Transport.GetRideSpeed(false) : 0;

    /// <summary>
    /// Without active transport the price is int.MaxValue, which makes TrySpeedupFromWalkToRide
    /// refuse. The time above is 0 then, so it can't tell whether a ride is possible.
    /// </summary>
    public int GetSpeedupFromWalkToRidePrice() =>
        Transport.IsActive ? Ceiling(GetSpeedupFromWalkToRideTime() / Transport.GetSecondsPerFuel(false, 0)) : int.MaxValue;

    public bool TrySpeedupFromWalkToRide()
    {
        var price = GetSpeedupFromWalkToRidePrice();
        if (!RoadModel.CanSpeedupFromWalkToRun() || Transport.FuelAmount < price)
            return false;

        SpendFuel(price, withWagon: false, wagonTier: 0);
        Transport.SetHorsebackLocationEnter();
        RoadModel.SpeedupFromWalk(isRide: true);
        return true;
    }

    /// <returns>The energy from before, which may be spent on top of the full amount.</returns>
    public int RefillEnergy()
    {
        // Must be read before the refill overwrites it: 30 of 100 becomes 100, and the returned 30
        // can go to SpendEnergy as overcap.
        var before = Energy;
        _world.Player.Energy.Amount = _world.Player.Energy.MaxAmount;
        return before;
    }

    /// <summary>What an advert that was watched to its end gives.</summary>
    public void TakeEnergyOfAdvert()
    {
        var energy = _world.Player.Energy;
        // What exceeds the maximum is lost: 95 of 100 plus 20 gives 100.
        energy.Amount = Math.Min(energy.MaxAmount, energy.Amount + EnergyOfAdvert);
        _world.Player.Resources.Get<StaticResource>("ads_count")?.Amount += 1;
    }
}
