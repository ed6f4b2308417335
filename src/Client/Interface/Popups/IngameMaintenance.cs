using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>
/// Blocks the screen while actions wait for the server. Whoever waits takes one of the <see cref="UseCases"/> and gives it back
/// when the answer has come. During the start locks are only collected.
/// </summary>
public sealed class IngameMaintenance
{
    private readonly HashSet<object> _actionInProgress = new(ReferenceEqualityComparer.Instance);
    private GameManager? _manager;
    private bool _isInUse;

    public ActionInProgressUseCases UseCases { get; } = new();

    public bool IsAnyActionInProgress => _actionInProgress.Count > 0;

    public void Init(GameManager manager) => _manager = manager;

    /// <summary>The start is over. Does nothing when it was over already.</summary>
    public void StartHandling()
    {
        if (_isInUse)
            return;
        _isInUse = true;
        if (IsAnyActionInProgress)
            Show(0);
    }

    /// <param name="useCase">One of the <see cref="UseCases"/>.</param>
    /// <param name="delay">Seconds until the player sees that the game waits.</param>
    public void AddActionInProgress(object useCase, float delay)
    {
        if (_isInUse && !IsAnyActionInProgress)
            Show(delay);
        _actionInProgress.Add(useCase);
    }

    public void RemoveActionInProgress(object useCase)
    {
        if (_actionInProgress.Remove(useCase) && !IsAnyActionInProgress)
            Hide();
    }

    public void Dispose()
    {
        if (IsAnyActionInProgress)
        {
            _actionInProgress.Clear();
            Hide();
        }
        _isInUse = false;
        _manager = null;
    }

    private void Show(float delay)
    {
        if (_manager?.DialogsManager.Get<ActionInProgressDialog>() is not { } window)
            return;
        if (window.IsShow)
            window.Stage.Log.Error("Error life cycle for ActionInProgressDialog: already show. Use IngameMaintenance to show it");
        else
            window.Show(delay);
    }

    private void Hide()
    {
        // Locks that were only collected have never opened the window.
        if (_isInUse)
            _manager?.DialogsManager.Get<ActionInProgressDialog>()?.Hide();
    }
}
