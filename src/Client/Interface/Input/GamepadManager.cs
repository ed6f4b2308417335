using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

public enum GamepadType
{
    None,
    Xbox,
    Dualshock,
    Keyboard,
}

/// <summary>
/// Turns the keyboard and all gamepads into one virtual gamepad. Both always work; hints follow the device that was used last.
/// </summary>
public sealed class GamepadManager : ManagerBase
{
    /// <summary>Pixels in a frame; less is a bumped desk.</summary>
    private const float MouseMoveThreshold = 4;

    private readonly GamepadButton[] _buttons = [.. Enum.GetValues<ButtonName>().Select(static name => new GamepadButton(name))];
    private readonly GamepadAxis[] _axis = [.. Enum.GetValues<AxisName>().Select(static name => new GamepadAxis(name))];
    private bool _isAwaitingKey;

    /// <summary>The player turned from the keyboard to a gamepad or back.</summary>
    public event Action? OnGamepadChanged;

    /// <summary>That of the running game; none in tools that only show content.</summary>
    public static GamepadManager? Instance => GameManager.Instance?.GamepadManager;

    /// <summary>Hints, highlights and the selection are there for the keyboard too.</summary>
    public bool KeyboardAsGamepad { get; init; } = true;

    /// <summary>Switching it off releases whatever is held. An open window hears its keys all the same.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>
    /// Keys are letters while the player types, and have no meaning yet while one is being chosen. The Escape that leaves an untouched
    /// field also closes its window.
    /// </summary>
    public bool IsKeyboardHotkeysLocked =>
        _isAwaitingKey || (Stage.Ui.IsTyping && !(Stage.Input.Pressed(Key.Escape) && Stage.Ui.Selected?.Get<InputField>() is { IsUntouched: true }));

    public KeyboardActions Keys { get; private set; } = null!;

    public GamepadNavigation GamepadNavigation { get; private set; } = null!;

    public GamepadType GamepadType { get; private set; } = GamepadType.Keyboard;

    public bool IsGamepadConnected => GamepadType != GamepadType.Keyboard || KeyboardAsGamepad;

    public bool IsKeyboardConnected => !IsGamepadConnected;

    public GamepadButton GetButton(ButtonName name) => _buttons[(int)name];

    public GamepadAxis GetAxis(AxisName name) => _axis[(int)name];

    /// <summary>Notches of the wheel in this frame.</summary>
    public float GetMouseScroll() => Stage.Input.Scroll.Y;

    /// <summary>Until the next call, no key does anything.</summary>
    public void AwaitKey(bool awaits) => _isAwaitingKey = awaits;

    /// <summary>All hints show it at once.</summary>
    public void AssignKey(ButtonName button, Key key)
    {
        Keys.Assign(button, key);
        OnGamepadChanged?.Invoke();
    }

    public void ResetKeys()
    {
        Keys.Reset();
        OnGamepadChanged?.Invoke();
    }

    protected override void OnAwake()
    {
        Keys = new KeyboardActions(Stage.Preferences);
        GamepadNavigation = new GamepadNavigation(Stage, GetAxis(AxisName.Dpad), GetAxis(AxisName.LeftStick));
    }

    protected override void OnUpdate()
    {
        if (IsEnabled || GamepadNavigation.ContextRoot is not null)
            Poll();
        else
            ReleaseAll();
    }

    private static bool IsUsed(Gamepad pad)
    {
        for (var name = ButtonName.North; name <= ButtonName.Select; name++)
        {
            if (KeyboardActions.PadButtonOf(name) is { } button && pad.Pressed(button))
                return true;
        }

        return pad.Stick(GamepadStick.Left).Length() > GamepadAxis.DeadZone;
    }

    private void Poll()
    {
        var input = Stage.Input;
        var (padConnected, padUsed, withSelect) = (false, false, false);
        for (var i = 0; i < input.Gamepads.Count; i++)
        {
            padConnected |= input.Gamepads[i].IsConnected;
            padUsed |= IsUsed(input.Gamepads[i]);
            withSelect |= GamepadNavigation.ContextRoot is null && input.Gamepads[i].Held(PadButton.Select);
        }

        if (padUsed)
            SetDevice(GamepadType.Xbox);
        else if (!padConnected || input.Touches.Count > 0 || input.MouseDelta.Length() > MouseMoveThreshold)
        {
            if (!padConnected && GamepadType != GamepadType.Keyboard)
                Stage.Log.Info($"Gamepad disconnected: {GamepadType}");
            SetDevice(GamepadType.Keyboard);
        }

        var readsKeys = !IsKeyboardHotkeysLocked;
        var keyUsed = false;
        foreach (var button in _buttons)
            keyUsed |= button.Update(input, Keys, readsKeys, withSelect) && button.LastKey != Key.None && button.Name < ButtonName.WalkForward;
        foreach (var axis in _axis)
            axis.Update(input, Keys, readsKeys);
        GamepadNavigation.Update();
        if (keyUsed || Keys.Read(AxisName.LeftStick, input) != Vector2.Zero)
            SetDevice(GamepadType.Keyboard);
    }

    private void ReleaseAll()
    {
        foreach (var button in _buttons)
            button.Release();
        foreach (var axis in _axis)
            axis.Set(Vector2.Zero);
    }

    private void SetDevice(GamepadType type)
    {
        if (type == GamepadType)
            return;
        GamepadType = type;
        OnGamepadChanged?.Invoke();
    }
}
