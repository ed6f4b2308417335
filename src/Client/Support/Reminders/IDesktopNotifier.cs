namespace Murvel.Client.Support;

/// <summary>The desktop's own messages.</summary>
public interface IDesktopNotifier
{
    /// <param name="title">Plain text, as the text is.</param>
    /// <param name="onClick">May come on any thread.</param>
    void Show(string title, string text, Action onClick);

    void CloseAll();

    /// <summary>Leaves reminders with the system, which shows them when the game has ended. They take the place of those that were left before.</summary>
    void ShowLater(IReadOnlyList<Reminder> reminders)
    {
    }
}
