namespace Murvel.Platform.Behaviors;

/// <summary>A tree: its tasks and the variables that they share. It is loaded when it is first needed.</summary>
public sealed class BehaviorSource
{
    private readonly Action<BehaviorSource>? _load;
    private bool _isLoaded;

    public BehaviorSource(Action<BehaviorSource>? load = null) => _load = load;

    public string Name { get; set; } = "";

    /// <summary>Names the tree's data.</summary>
    public string ReferenceId { get; set; } = "";

    public EntryTask? EntryTask { get; set; }

    public BehaviorTask? RootTask { get; set; }

    /// <summary>Not connected to the tree: they never run.</summary>
    public List<BehaviorTask> DetachedTasks { get; set; } = [];

    public List<SharedVariable> Variables { get; set; } = [];

    /// <summary>The ids of the tasks whose exception was logged. Copies of one tree may share the set.</summary>
    public HashSet<int> ReportedTasks { get; init; } = [];

    public void Load()
    {
        if (_isLoaded)
            return;
        _isLoaded = true;
        _load?.Invoke(this);
    }

    public SharedVariable? FindVariable(string name)
    {
        foreach (var variable in Variables)
        {
            if (variable.Name == name)
                return variable;
        }
        return null;
    }
}
