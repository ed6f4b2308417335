using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>A notice for the player, or only a mark that something is unread.</summary>
public interface IGameNotification
{
    string Id { get; }

    /// <param name="onComplete">To be called once, when the notice is dismissed.</param>
    void Show(GameManager manager, Action onComplete);
}

/// <summary>Counts for a badge and shows nothing.</summary>
public sealed class NotificationBypass(string id = "") : IGameNotification
{
    public string Id => id;

    public void Show(GameManager manager, Action onComplete) => onComplete();
}
