using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Ticks the location's running actions, and disposes of those that are complete.</summary>
public sealed class LocationActionsController : IBattlePart
{
    private readonly List<LocationActionBase> _running = [];

    public IReadOnlyList<LocationActionBase> Running => _running;

    public bool EndsBeforeCharacters => true;

    public void Add(LocationActionBase action)
    {
        action.Init();
        _running.Add(action);
    }

    /// <summary>Those that are added meanwhile begin with the next tick.</summary>
    public void EngineBasedUpdate(double dt)
    {
        for (var i = _running.Count - 1; i >= 0; i--)
        {
            var action = _running[i];
            action.Update(dt);
            if (!action.IsComplete)
                continue;
            _running.RemoveAt(i);
            action.Dispose();
        }
    }

    public void Dispose()
    {
        _running.ForEach(static action => action.Dispose());
        _running.Clear();
    }
}
