/*
 * Tells Component.Notify which of OnPause, OnFocus and OnQuit to call.
 */
namespace Murvel.Platform.Objects;

public enum ApplicationEvent
{
    Paused,
    Resumed,
    FocusGained,
    FocusLost,
    Quit,
}
