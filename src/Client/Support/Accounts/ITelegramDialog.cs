namespace Murvel.Client.Support;

/// <summary>What the player sees of a link to the messenger.</summary>
public interface ITelegramDialog
{
    /// <summary>Sends the player to the game's bot with the request; the callback tells whether they went on.</summary>
    void Show(string requestGuid, Action<bool> onResult);

    /// <summary>While the server is asked, the player sees that something is going on.</summary>
    void SetInProgress(bool inProgress);
}
