namespace Murvel.Model.Story;

/// <summary>What the tutorial's scripts hide or block in windows, for this run only.</summary>
public sealed class TutorialUiModel
{
    private readonly HashSet<string> _deleteBlockedStackIds = [];

    public event Action? OnDeleteBlockedChanged;

    public bool TakeAllButtonHidden { get; set; }

    public bool DialogButtonsHidden { get; set; }

    public void SetStackDeleteBlocked(string stackId, bool blocked)
    {
        if (blocked ? _deleteBlockedStackIds.Add(stackId) : _deleteBlockedStackIds.Remove(stackId))
            OnDeleteBlockedChanged?.Invoke();
    }

    public bool CheckStackDeleteBlocked(string stackId) => _deleteBlockedStackIds.Contains(stackId);
}
