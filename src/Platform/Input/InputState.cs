namespace Murvel.Platform.Input;

/// <summary>Keys, mouse, touches and gamepads as they were when the frame began.</summary>
public sealed class InputState
{
    internal void Sample()
    {
    }
}
