using System.Numerics;
using System.Text;

namespace Murvel.Platform.Input;

/// <summary>
/// Keys, mouse, touches and gamepads as they were when the frame began. Positions are pixels from the lower left. What is fed
/// in, by the window's reader or by a test, counts from the next frame on.
/// </summary>
public sealed class InputState
{
    private const int GamepadCount = 4;

    private readonly Switches _keys = new((int)Key.Menu + 1);
    private readonly Switches _mouseButtons = new((int)MouseButton.Middle + 1);
    private readonly bool[] _repeated = new bool[(int)Key.Menu + 1];
    private readonly Gamepad[] _gamepads = new Gamepad[GamepadCount];
    private readonly List<Touch> _touches = [];
    private readonly List<Finger> _fingers = [];
    private readonly List<Action> _fed = [];
    private readonly StringBuilder _typed = new();
    private string _clipboard = "";

    internal InputState()
    {
        for (var i = 0; i < GamepadCount; i++)
            _gamepads[i] = new Gamepad();
    }

    public IInputReader? Reader { get; set; }

    public Vector2 MousePosition { get; private set; }

    /// <summary>What the mouse moved since the last frame.</summary>
    public Vector2 MouseDelta { get; private set; }

    /// <summary>Notches of the wheel in this frame; away from the user is positive y.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>The characters typed in this frame, as the keyboard's language gives them.</summary>
    public string Typed { get; private set; } = "";

    /// <summary>
    /// The touches of this frame. The left mouse button is one of them, <see cref="Touch.MouseId"/>; it begins and moves in the
    /// frame of its press.
    /// </summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>All places for gamepads; see <see cref="Gamepad.IsConnected"/>.</summary>
    public IReadOnlyList<Gamepad> Gamepads => _gamepads;

    /// <summary>Nothing is held or moves.</summary>
    public bool IsIdle => !_keys.AnyHeld && !_mouseButtons.AnyHeld && _touches.Count == 0 && MouseDelta == default && Scroll == default
        && Array.TrueForAll(_gamepads, static gamepad => gamepad.IsIdle);

    public string Clipboard
    {
        get => Reader?.Clipboard ?? _clipboard;
        set
        {
            _clipboard = value;
            if (Reader is not null)
                Reader.Clipboard = value;
        }
    }

    public bool Pressed(Key key) => _keys.Pressed((int)key);

    public bool Held(Key key) => _keys.Held((int)key);

    public bool Released(Key key) => _keys.Released((int)key);

    /// <summary>Pressed in this frame, or held so long that it counts again: what a text field goes by.</summary>
    public bool Repeated(Key key) => _keys.Pressed((int)key) || _repeated[(int)key];

    public bool Pressed(MouseButton button) => _mouseButtons.Pressed((int)button);

    public bool Held(MouseButton button) => _mouseButtons.Held((int)button);

    public bool Released(MouseButton button) => _mouseButtons.Released((int)button);

    public void Feed(Key key, bool down) => _fed.Add(() => _keys.Set((int)key, down));

    public void Feed(MouseButton button, bool down) => _fed.Add(() => _mouseButtons.Set((int)button, down));

    /// <summary>A finger touches, moves or leaves the screen. Until it leaves, it counts as stationary in frames without news.</summary>
    public void Feed(int finger, TouchPhase phase, Vector2 position) => _fed.Add(() => SetFinger(finger, phase, position));

    public void Feed(int gamepad, PadButton button, bool down) => _fed.Add(() => Connected(gamepad).Set(button, down));

    public void Feed(int gamepad, GamepadStick stick, Vector2 value) => _fed.Add(() => Connected(gamepad).Set(stick, value));

    public void FeedMouse(Vector2 position) => _fed.Add(() =>
    {
        MouseDelta += position - MousePosition;
        MousePosition = position;
    });

    public void FeedScroll(Vector2 notches) => _fed.Add(() => Scroll += notches);

    public void FeedText(string characters) => _fed.Add(() => _typed.Append(characters));

    public void FeedRepeat(Key key) => _fed.Add(() => _repeated[(int)key] = true);

    public void FeedDisconnect(int gamepad) => _fed.Add(_gamepads[gamepad].Disconnect);

    internal void Sample()
    {
        BeginFrame();
        Reader?.Read(this);
        foreach (var news in _fed)
            news();
        _fed.Clear();
        if (_typed.Length > 0)
            Typed = _typed.ToString();
        CollectTouches();
    }

    private void BeginFrame()
    {
        _keys.BeginFrame();
        _mouseButtons.BeginFrame();
        foreach (var gamepad in _gamepads)
            gamepad.BeginFrame();
        Array.Clear(_repeated);
        MouseDelta = Scroll = default;
        Typed = "";
        _typed.Clear();
        _touches.Clear();
        for (var i = 0; i < _fingers.Count; i++)
            _fingers[i] = _fingers[i] with { HasNews = false };
    }

    private Gamepad Connected(int index)
    {
        _gamepads[index].IsConnected = true;
        return _gamepads[index];
    }

    private void SetFinger(int id, TouchPhase phase, Vector2 position)
    {
        var index = _fingers.FindIndex(finger => finger.Id == id);
        var delta = index < 0 ? Vector2.Zero : position - _fingers[index].Position;
        _touches.Add(new Touch(id, phase, position, delta));
        if (index >= 0)
            _fingers.RemoveAt(index);
        if (phase is not (TouchPhase.Ended or TouchPhase.Canceled))
            _fingers.Add(new Finger(id, position, HasNews: true));
    }

    private void CollectTouches()
    {
        foreach (var finger in _fingers)
        {
            if (!finger.HasNews)
                _touches.Add(new Touch(finger.Id, TouchPhase.Stationary, finger.Position, Vector2.Zero));
        }
        if (Pressed(MouseButton.Left))
            _touches.Add(new Touch(Touch.MouseId, TouchPhase.Began, MousePosition, Vector2.Zero));
        if (Released(MouseButton.Left))
            _touches.Add(new Touch(Touch.MouseId, TouchPhase.Ended, MousePosition, MouseDelta));
        if (Held(MouseButton.Left))
            _touches.Add(new Touch(Touch.MouseId, TouchPhase.Moved, MousePosition, Pressed(MouseButton.Left) ? Vector2.Zero : MouseDelta));
    }

    private readonly record struct Finger(int Id, Vector2 Position, bool HasNews);
}
