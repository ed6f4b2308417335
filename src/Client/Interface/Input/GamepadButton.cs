using Murvel.Platform.Input;

namespace Murvel.Client.Interface;

/// <param name="handled">Set by the listener that takes the press, so that later ones leave it alone.</param>
public delegate void OnPressGamepadButton(ref bool handled);

/// <summary>A button of the virtual gamepad. Every press is followed by exactly one release.</summary>
public sealed class GamepadButton(ButtonName name)
{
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

    /// <returns>Whether it was pressed in this frame.</returns>
    internal bool Update(InputState input, KeyboardActions keys, bool readsKeys, bool withSelect)
    {
        var (pressed, held, by) = (false, false, Key.None);
        foreach (var key in readsKeys ? keys.KeysOf(name) : [])
        {
            held |= input.Held(key);
            if (input.Pressed(key))
                (pressed, by) = (true, key);
        }

        if (KeyboardActions.PadButtonOf(name) is { } padButton && KeyboardActions.NeedsSelect(name) == withSelect)
        {
            for (var i = 0; i < input.Gamepads.Count; i++)
            {
                held |= input.Gamepads[i].Held(padButton);
                pressed |= input.Gamepads[i].Pressed(padButton);
            }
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
