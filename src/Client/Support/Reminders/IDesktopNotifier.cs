namespace Murvel.Client.Support;

/// <summary>The desktop's own messages.</summary>
public interface IDesktopNotifier
{
    /// <param name="title">Plain text, as the text is.</param>
    void Show(string title, string text);

    void CloseAll();
}
