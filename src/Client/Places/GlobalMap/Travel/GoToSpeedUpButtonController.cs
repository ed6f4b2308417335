/*
 * Offers to speed up a walk in progress, as a run paid with energy or as a ride paid with fuel;
 * the isRide flag given to Init decides which of the two the getters ask about. Show fills the
 * button and starts a routine that calls UpdatePrice once a second, and Hide stops it. A speed-up
 * that went through is reported by OnClick, which the walk buttons panel passes on to the dialog.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Turns the rest of a walk into a run, for energy, or into a ride, for fuel.</summary>
public sealed class GoToSpeedUpButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _energyPriceText;
    [Authored] private Text _timeLeftText;

    private GameManager _manager = null!;
    private GlobalMapLocationDescription? _locationDescription;
    private Routine? _refresh;
    /// <summary>
    /// The price and time last drawn, by which UpdatePrice tells whether a redraw is due.
    /// </summary>
    private int _oldPrice;
    private float _oldTimeLeft;
    private bool _isRide;

    public event Action<GoToDialogResult>? OnClick;

    private World World => _manager.RunningWorld;

    private GlobalMapMovement Movement => World.GlobalMapMovement;

    public void Init(GameManager manager, bool isRide)
    {
        (_manager, _isRide) = (manager, isRide);
        Listen(_button, nameof(Button.Clicked), HandleClick);
    }

    public void Dispose()
    {
        Hide();
        EndListening();
    }

    public void Show(GlobalMapLocationDescription locationDescription)
    {
        _locationDescription = locationDescription;
        // Forced, because values kept from an earlier showing could match the new ones and the
        // redraw would be skipped.
        UpdatePrice(force: true);
        // UpdatePrice has just decided whether the button is active; the routine starts only if it
        // is, and not while an earlier one still runs.
        if (Owner.ActiveSelf && _refresh is null or { IsDone: true })
            _refresh = Run(Refresh());
    }

    public void Hide()
    {
        _refresh?.Stop();
        _refresh = null;
    }

    private IEnumerator Refresh()
    {
        while (true)
        {
            UpdatePrice(force: false);
            yield return Wait.Seconds(1);
        }
    }

    private void UpdatePrice(bool force)
    {
        var (timeLeft, price) = (GetTimeLeft(), GetPrice());
        // Without force, a redraw needs a new price or a time more than one second off the drawn
        // one. With 40 drawn, 39 is skipped and 38 is drawn; as the comparison is with the drawn
        // value, small steps add up.
        if (!force && price == _oldPrice && MathF.Abs(timeLeft - _oldTimeLeft) <= 1)
            return;
        (_oldPrice, _oldTimeLeft) = (price, timeLeft);
        _timeLeftText.SetTimePeriod(timeLeft);
        _energyPriceText.SetNumber(price);
        Owner.SetActive(CheckIsActive());
    }

    /// <summary>
    /// The walk must lead to the shown location and its price must be covered. A run without enough
    /// energy stays on offer while the energy reset dialog is available; a ride has no such
    /// exception.
    /// </summary>
    private bool CheckIsActive() => Movement.RoadModel.CanSpeedupFromWalkToRun()
        && (_locationDescription is null || _locationDescription == Movement.GlobalMapLocationDescription)
        && (GetResourceAmount() >= GetPrice() || (!_isRide && Movement.ResetEnergyDialogCheckIsAvailable()));

    private int GetPrice() => _isRide ? Movement.GetSpeedupFromWalkToRidePrice() : Movement.GetSpeedupFromWalkToRunEnergyPrice();

    /// <summary>
    /// Fuel is cut to whole units, so 4.9 counts as 4 and doesn't cover a price of 5.
    /// </summary>
    private int GetResourceAmount() => _isRide ? (int)World.Player.Transport.FuelAmount : Movement.Energy;

    private int GetTimeLeft() => (int)(_isRide ? Movement.GetSpeedupFromWalkToRideTime() : Movement.GetSpeedupFromWalkToRunTime());

    private void HandleClick()
    {
        _manager.SoundManager.PlayClickSound();
        // The run takes Report as a callback, while the ride answers at once and is reported only
        // on true.
        if (!_isRide)
            Movement.TrySpeedupFromWalkToRun(Report);
        else if (Movement.TrySpeedupFromWalkToRide())
            Report();
    }

    private void Report() => OnClick?.Invoke(GoToDialogResult.SpeedUp);
}
