namespace Murvel.Client.Core;

/// <summary>
/// Asks the player to try again, once for all that has failed by then. While the screen is taken by another message, nobody can be
/// asked, and it is tried again after a while.
/// </summary>
public sealed class RetryPrompt(GameManager game) : ISystemMessage
{
    /// <summary>Seconds.</summary>
    private const float SilentRetryPeriod = 3;

    private readonly List<Action> _retries = [];
    private bool _isAsking;

    public bool IsShown => game.IsSystemMessageShown;

    public void ShowConnectionNotFound(Action retry) => Ask(retry, game.SystemMessageDialog.ShowConnectionNotFound);

    public void ShowAuthenticationError(Action retry) => Ask(retry, game.SystemMessageDialog.ShowAuthenticationError);

    /// <summary>Things work again: whatever else waits for the player's answer is tried again.</summary>
    public void Hide()
    {
        game.SystemMessageDialog.Hide();
        if (_isAsking)
            TryAgain();
    }

    /// <summary>Another progress begins: nobody waits for these any more.</summary>
    public void Forget()
    {
        _retries.Clear();
        _isAsking = false;
    }

    private void Ask(Action retry, Action<Action> show)
    {
        if (!_isAsking && IsShown)
        {
            game.DeferredCall(SilentRetryPeriod, retry);
            return;
        }

        if (!_retries.Contains(retry))
            _retries.Add(retry);
        if (_isAsking)
            return;

        _isAsking = true;
        show(TryAgain);
    }

    private void TryAgain()
    {
        Action[] due = [.. _retries];
        Forget();
        foreach (var retry in due)
            retry();
    }
}
