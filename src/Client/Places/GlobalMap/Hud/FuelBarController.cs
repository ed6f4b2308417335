/*
 * Shows the fuel of an active mount, and hides its root if there is none at the start. The model's
 * fuel event only sets a target, towards which OnUpdate lets the shown amount sink, so the bar
 * glides. A change of pet skips the glide and jumps to the new amount.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The fuel of the mount, which runs down as it is ridden.</summary>
public sealed class FuelBarController : HudPart
{
    [Authored] private SceneObject _root;
    [Authored] private Text _text;
    [Authored] private Image _bar;

    private TransportModel? _transport;
    private float _fuelAmount;
    private float _currentAmount;
    private float _secondsPerFuel = 1;

    protected override void OnInit()
    {
        _transport = Player.Transport is { IsActive: true } transport ? transport : null;
        _root.SetActive(_transport is not null);
        if (_transport is null)
            return;

        Listen(_transport, nameof(TransportModel.OnPetChanged), Jump);
        Listen(_transport, nameof(TransportModel.OnFuelChanged), (float _) => { _fuelAmount = _transport.FuelAmount; });
        Listen(_transport, nameof(TransportModel.OnSecondsPerFuelChange), (float seconds) => { _secondsPerFuel = seconds; });
        Jump();
    }

    protected override void OnUpdate()
    {
        if (_transport is null || _currentAmount == _fuelAmount)
            return;
        // One unit lasts _secondsPerFuel seconds: at 2, a frame of 0.1 seconds takes away 0.05.
        // Without a positive rate the step is huge, and the target is reached at once.
        var step = _secondsPerFuel > 0 ? Stage.Time.Delta / _secondsPerFuel : float.MaxValue;
        // Math.Max stops the fall at the target, and also lifts the shown amount in one step when
        // fuel was added.
        _currentAmount = Math.Max(_fuelAmount, _currentAmount - step);
        Draw();
    }

    protected override void OnDispose() => _transport = null;

    private void Jump()
    {
        _fuelAmount = _currentAmount = _transport!.FuelAmount;
        Draw();
    }

    private void Draw()
    {
        _bar.FillAmount = _currentAmount / _transport!.MaxFuelAmount;
        _text.SetNumber((int)_currentAmount);
    }
}
