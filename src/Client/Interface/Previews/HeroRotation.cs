/*
 * Turns Root about its vertical axis. Each update first applies a drag, then the right stick; with
 * neither, EaseBack lets the last drag speed fade and brings the model back to its unturned pose.
 * Disabling the component restores that pose at once.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Turns a model on show by dragging or with the right stick. Let go, it runs out and eases back.</summary>
public sealed class HeroRotation : Component, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>
    /// Null when nothing is pressed. Its position is read anew in each update.
    /// </summary>
    private PointerEvent? _pointer;
    private float _prevX;
    private float _avrSpeed;

    public Transform? Root { get; set; }

    /// <summary>Degrees for a pixel.</summary>
    public float Speed { get; set; } = 0.5f;

    /// <summary>Degrees in a frame.</summary>
    public float MaxSpeed { get; set; } = 50;

    /// <summary>Degrees a second.</summary>
    public float GamepadSpeed { get; set; } = 200;

    /// <summary>It turns no further than <see cref="Angle"/> to either side.</summary>
    public bool UseFixedAngle { get; set; }

    public float Angle { get; set; }

    public void OnPointerDown(PointerEvent pointer) => (_pointer, _prevX) = (pointer, pointer.Position.X);

    public void OnPointerUp(PointerEvent pointer) => _pointer = null;

    protected override void OnUpdate()
    {
        if (Root is null)
            return;
        if (_pointer is not null)
        {
            // From 300 to 280 pixels at 0.5 gives 10 degrees.
            _avrSpeed = Math.Clamp((_prevX - _pointer.Position.X) * Speed, -MaxSpeed, MaxSpeed);
            _prevX = _pointer.Position.X;
            Turn(Root, _avrSpeed);
        }
        if (StickX() is var stick and not 0)
            Turn(Root, stick * Stage.Time.Delta * GamepadSpeed);
        else if (_pointer is null)
            EaseBack(Root);
    }

    protected override void OnDisable()
    {
        (_avrSpeed, _pointer) = (0, null);
        Root?.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Only the first connected gamepad counts, even if its stick is at rest.
    /// </summary>
    private float StickX()
    {
        var gamepads = Stage.Input.Gamepads;
        for (var i = 0; i < gamepads.Count; i++)
        {
            if (gamepads[i].IsConnected)
                return gamepads[i].Stick(GamepadStick.Right).X;
        }
        return 0;
    }

    private void EaseBack(Transform root)
    {
        // A frame of 0.02 seconds keeps 96 per cent. The limit of 1 stops a long frame from
        // reversing the turn.
        _avrSpeed *= 1 - Math.Min(2 * Stage.Time.Delta, 1);
        if (Math.Abs(_avrSpeed) <= 1)
        {
            root.LocalRotation = Quaternion.Slerp(root.LocalRotation, Quaternion.Identity, Stage.Time.Delta);
            return;
        }

        // Cuts the run-out to one step of a degree; the next update already eases back.
        if (UseFixedAngle)
            _avrSpeed = 1;
        root.Turn(Vector3.UnitY, _avrSpeed);
    }

    private void Turn(Transform root, float degrees)
    {
        // The yaw is taken as a signed turn from 0, so it can be held between both limits: with
        // Angle 45, 40 plus 10 ends at 45.
        if (UseFixedAngle)
            root.Rotation = Angles.FromEuler(0, Math.Clamp(Angles.Delta(0, Angles.ToEuler(root.Rotation).Y) + degrees, -Angle, Angle), 0);
        else
            root.Turn(Vector3.UnitY, degrees);
    }
}
