namespace Murvel.Platform.Input;

/// <summary>Keys or buttons that are down, went down or came up. One that did both within a frame was pressed and released, not held.</summary>
internal sealed class Switches(int count)
{
    private readonly bool[] _held = new bool[count];
    private readonly bool[] _pressed = new bool[count];
    private readonly bool[] _released = new bool[count];

    public bool Held(int index) => _held[index];

    public bool Pressed(int index) => _pressed[index];

    public bool Released(int index) => _released[index];

    public bool AnyHeld => _held.AsSpan().Contains(true);

    public void BeginFrame()
    {
        Array.Clear(_pressed);
        Array.Clear(_released);
    }

    public void Set(int index, bool down)
    {
        if (_held[index] == down)
            return;
        _held[index] = down;
        (down ? _pressed : _released)[index] = true;
    }

    public void ReleaseAll()
    {
        for (var i = 0; i < _held.Length; i++)
            Set(i, false);
    }
}
