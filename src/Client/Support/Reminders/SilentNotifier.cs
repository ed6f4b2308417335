namespace Murvel.Client.Support;

/// <summary>Where there is no desktop to show anything on.</summary>
public sealed class SilentNotifier : IDesktopNotifier
{
    public void Show(string title, string text, Action onClick)
    {
    }

    public void CloseAll()
    {
    }
}
