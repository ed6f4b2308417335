namespace Murvel.Model.Support;

/// <summary>Lends the maps that hold the fields of events, which are too frequent to get one each.</summary>
public sealed class AnalyticsEventValuesPool
{
    private const int MaxCount = 400;

    /// <summary>Room for the fields that every event gets, and its own.</summary>
    private const int LowestCapacity = 131;

    private readonly Stack<Dictionary<string, string>> _pool = [];

    /// <summary>Maps that belong to the full pool and are made when they are first wanted.</summary>
    private int _unmade = MaxCount;

    public Dictionary<string, string> TakeOrCreate() => TryTake(out var values) ? values : [];

    public bool TryTake([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Dictionary<string, string>? values)
    {
        if (_pool.TryPop(out values))
            return true;
        if (_unmade == 0)
            return false;

        _unmade--;
        values = new(LowestCapacity);
        return true;
    }

    /// <summary>Refuses a map that is too small, and any while the pool is full.</summary>
    public bool TryStore(Dictionary<string, string> values)
    {
        if (_pool.Count + _unmade >= MaxCount || values.Capacity < LowestCapacity)
            return false;

        values.Clear();
        _pool.Push(values);
        return true;
    }
}
