namespace Murvel.Client.Core;

/// <summary>
/// Tells the player of problems that stop the game. There is one message at a time; whoever asks while one is shown is retried with it,
/// or by and by.
/// </summary>
public interface ISystemMessage
{
    bool IsShown { get; }

    void ShowConnectionNotFound(Action retry);

    void ShowAuthenticationError(Action retry);

    void Hide();
}
