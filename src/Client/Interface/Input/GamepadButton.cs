using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <param name="handled">Set by the listener that takes the press, so that later ones leave it alone.</param>
public delegate void OnPressGamepadButton(ref bool handled);

/// <summary>A button of the virtual gamepad. Every press is followed by exactly one release.</summary>
public sealed class GamepadButton(ButtonName name)
{
    // Weak, since buttons outlive the scenes whose controls they press.
    private readonly WeakReference<SceneObject?> _lastTarget = new(null);
    private double _lastUseTime = double.NegativeInfinity;

    public event OnPressGamepadButton? OnPress;

    /// <summary>Nobody took the press: whoever would have, but can't, says why.</summary>
    public event OnPressGamepadButton? OnPressUnused;

    public event Action? OnRelease;

    public ButtonName Name => name;

    public bool IsHeld { get; private set; }

    /// <summary>The key of the last press; none when a gamepad made it.</summary>
    public Key LastKey { get; private set; }

    /// <summary>Whether a listener took the last press.</summary>
    public bool WasHandled { get; private set; }

    /// <summary>The control that a hotkey pressed last, and when a hotkey last heard a press.</summary>
    internal (SceneObject? Target, double Time) LastUse
    {
        get => (_lastTarget.TryGetTarget(out var target) ? target : null, _lastUseTime);
        set
        {
            _lastTarget.SetTarget(value.Target);
            LastInterval = value.Time - _lastUseTime;
            _lastUseTime = value.Time;
        }
    }

    /// <summary>Seconds between that press and the one before.</summary>
    internal double LastInterval { get; private set; }

    /// <returns>Whether it was pressed in this frame.</returns>
    internal bool Update(InputState input, KeyboardActions keys, bool readsKeys)
    {
        var (pressed, held, by) = (false, false, Key.None);
        foreach (var key in readsKeys ? keys.KeysOf(name) : [])
        {
            held |= input.Held(key);
            if (input.Pressed(key))
                (pressed, by) = (true, key);
        }

        for (var i = 0; i < input.Gamepads.Count && KeyboardActions.PadButtonOf(name) is { } padButton; i++)
        {
            held |= input.Gamepads[i].Held(padButton);
            pressed |= input.Gamepads[i].Pressed(padButton);
        }

        if (pressed)
            Press(by);
        if (!held)
            Release();
        return pressed;
    }

    internal void Release()
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        OnRelease?.Invoke();
    }

    /// <summary>Presses it again with the same key.</summary>
    internal void Repeat()
    {
        Press(LastKey);
        Release();
    }

    private void Press(Key by)
    {
        Release();
        (IsHeld, LastKey) = (true, by);
        var handled = false;
        OnPress?.Invoke(ref handled);
        if (!handled)
            OnPressUnused?.Invoke(ref handled);
        WasHandled = handled;
    }
}
