namespace Murvel.Client.Support;

/// <summary>The platform's own two-button window.</summary>
public interface INativeAlert
{
    /// <summary>True for the positive button.</summary>
    event Action<bool>? OnAlertCallback;

    void ShowNativeAlert(DialogConfig config);
}
