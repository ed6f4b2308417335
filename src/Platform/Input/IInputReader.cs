namespace Murvel.Platform.Input;

/// <summary>Brings what the window received since the last frame, by calling the state's <c>Feed</c> methods.</summary>
public interface IInputReader
{
    /// <summary>The text that the desktop's programs share.</summary>
    string Clipboard { get; set; }

    void Read(InputState input);
}
