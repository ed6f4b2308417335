/*
 * One button that offers either a run for energy or a ride for fuel, as set by Init. SetActive
 * tells it whether hurrying is possible at all; UpdateState combines that with what the player can
 * afford and shows or hides the button. Callers repeat UpdateState as prices change, and a click
 * passes the request on to the movement model.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>On the map: turns the rest of a walk into a run or a ride.</summary>
public sealed class SpeedUpButtonController : ControllerBase
{
    [Authored] private Text _priceText;
    [Authored] private Button _button;

    private GameManager _manager = null!;
    private CameraDrag _cameraDrag = null!;
    private bool _isActive;
    private bool _isRide;
    private bool _hideWhenCanRide;
    /// <summary>
    /// The price now in the label, so that an unchanged one isn't written again.
    /// </summary>
    private int _oldPrice;

    private GlobalMapMovement Movement => _manager.RunningWorld.GlobalMapMovement;

    /// <param name="hideWhenCanRide">It is the one for players without a mount; otherwise the one beside the ride.</param>
    public void Init(GameManager manager, CameraDrag cameraDrag, bool isRide, bool hideWhenCanRide)
    {
        (_manager, _cameraDrag, _isRide, _hideWhenCanRide) = (manager, cameraDrag, isRide, hideWhenCanRide);
        Listen(_button, nameof(Button.Clicked), HandleClick);
    }

    public void Dispose() => EndListening();

    public void SetActive(bool active)
    {
        _isActive = active;
        // Forced, because at first the label holds no price of ours, and a price of 0 would pass
        // for the initial _oldPrice.
        UpdateState(force: true);
    }

    public void SetInteractible(bool interactible) => _button.Interactable = interactible;

    public void UpdateState(bool force)
    {
        var (runPrice, ridePrice) = (Movement.GetSpeedupFromWalkToRunEnergyPrice(), Movement.GetSpeedupFromWalkToRidePrice());
        var canRide = _manager.RunningPlayer.Transport.FuelAmount >= ridePrice;
        // Too little energy still leaves the run on offer if the dialog for resetting energy is
        // available.
        var canRun = Movement.Energy >= runPrice || Movement.ResetEnergyDialogCheckIsAvailable();
        // Of two run buttons with opposite _hideWhenCanRide, at most one shows. With fuel 5 and a
        // ride price of 5 the ride is affordable: the ride button and the run button with false
        // show. At fuel 4 only the run button with true can.
        var isShown = _isActive && (_isRide ? canRide : canRun && canRide != _hideWhenCanRide);
        Owner.SetActive(isShown);
        var price = _isRide ? ridePrice : runPrice;
        // Visibility is already set above; only the text is skipped. While hidden, _oldPrice stays
        // as it is, so a price that changed meanwhile is written once the button shows again.
        if (!force && (!isShown || price == _oldPrice))
            return;
        _oldPrice = price;
        _priceText.SetNumber(price);
    }

    private void HandleClick()
    {
        // A press that dragged or zoomed the map mustn't spend anything.
        if (_cameraDrag.IsDragOrZoom())
            return;
        _manager.SoundManager.PlayClickSound();
        if (_isRide)
            Movement.TrySpeedupFromWalkToRide();
        else
            Movement.TrySpeedupFromWalkToRun(null);
    }
}
