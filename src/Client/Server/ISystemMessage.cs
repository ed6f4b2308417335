namespace Murvel.Client.Server;

/// <summary>The window that tells of problems which stop the game. One message at a time.</summary>
public interface ISystemMessage
{
    bool IsShown { get; }

    void ShowConnectionNotFound(Action retry);

    void ShowAuthenticationError(Action retry);

    void Hide();
}
