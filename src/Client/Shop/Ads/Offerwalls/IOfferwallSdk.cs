namespace Murvel.Client.Shop;

/// <summary>An offerwall of others. It may answer on any thread, late or more than once. An answer of none says that it went well.</summary>
public interface IOfferwallSdk
{
    void Connect(string sdkKey, Action<string?> onEnd);

    /// <summary>Whoever earns something there is known by this id.</summary>
    void SetUserID(string userId, Action<string?> onEnd);

    /// <param name="onEnd">Called when there is something to show.</param>
    void RequestContent(string placement, Action<string?> onEnd);

    /// <param name="onDismiss">Called when the player has closed it.</param>
    void ShowContent(string placement, Action<string?> onDismiss);
}
