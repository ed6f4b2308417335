using System.Text;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Collections;

/// <summary>Named counts, found at once and listed without walking a map. A count that falls to 0 is removed.</summary>
public sealed class LookupCounter
{
    private readonly Dictionary<string, int> _data;
    private readonly List<(string Id, int Count)> _lookupList;
    private readonly Dictionary<string, int>? _lookupIndex;
    private Dictionary<string, (int Min, int Max)>? _counterLimits;

    /// <summary>Counts in the given map itself, which sees every change; one that is not editable only reads it.</summary>
    public LookupCounter(Dictionary<string, int>? data = null, bool editable = true)
    {
        _data = data ?? [];
        _lookupList = new List<(string, int)>(_data.Count);
        _lookupIndex = editable ? new Dictionary<string, int>(_data.Count) : null;
        foreach (var (id, count) in _data)
        {
            _lookupIndex?.Add(id, _lookupList.Count);
            _lookupList.Add((id, count));
        }
    }

    /// <summary>The counts in the order in which they came, except that a removed one is replaced by the last.</summary>
    public IReadOnlyList<(string Id, int Count)> List => _lookupList;

    public void EnsureEditable() => Index();

    public void WarmUpCapacity(int capacity)
    {
        Index().EnsureCapacity(capacity);
        _data.EnsureCapacity(capacity);
        _lookupList.Capacity = capacity;
    }

    /// <summary>Sets the least and the greatest count of some ids for <see cref="ApplyChanges"/>.</summary>
    public void SetCounterLimits(Dictionary<string, (int Min, int Max)>? limits)
    {
        EnsureEditable();
        _counterLimits = limits;
    }

    public void Clear()
    {
        Index().Clear();
        _data.Clear();
        _lookupList.Clear();
    }

    public int GetCounter(string id) => _data.GetValueOrDefault(id);

    public bool TryGetCounter(string id, out int count) => _data.TryGetValue(id, out count);

    public void ReplaceValues(LookupCounter other)
    {
        // The other one may be this one.
        var counts = other._lookupList.ToArray();
        Clear();
        foreach (var (id, count) in counts)
            SetCounter(id, count);
    }

    public void SetCounter(string id, int count)
    {
        var index = Index();
        if (index.TryGetValue(id, out var position))
        {
            _lookupList[position] = (id, count);
        }
        else
        {
            index.Add(id, _lookupList.Count);
            _lookupList.Add((id, count));
        }

        _data[id] = count;
    }

    public void RemoveCounter(string id)
    {
        var index = Index();
        if (index.Remove(id, out var position))
        {
            _lookupList.FastRemoveReorder(position);
            if (position < _lookupList.Count)
                index[_lookupList[position].Id] = position;
        }

        _data.Remove(id);
    }

    /// <summary>Adds to a count, within its limits, and returns what it is then.</summary>
    public int ApplyChanges(string id, int delta)
    {
        EnsureEditable();
        var count = unchecked(GetCounter(id) + delta);
        if (_counterLimits != null && _counterLimits.TryGetValue(id, out var limits))
            count = Math.Clamp(count, limits.Min, limits.Max);

        if (count <= 0)
        {
            RemoveCounter(id);
            return 0;
        }

        SetCounter(id, count);
        return count;
    }

    /// <summary>Writes the whole state in one line, for tests and debugging.</summary>
    public void DrawTestState(StringBuilder text)
    {
        text.Append(_lookupIndex != null ? "editable data:[" : " data:[");
        AppendPairs(text, _data.Select(pair => (pair.Key, pair.Value)));
        text.Append("]/lookupList[");
        AppendPairs(text, _lookupList);
        if (_lookupIndex != null)
        {
            text.Append("]/lookupIndex[");
            AppendPairs(text, _lookupIndex.Select(pair => (pair.Key, pair.Value)));
        }

        text.Append(']');
    }

    private static void AppendPairs(StringBuilder text, IEnumerable<(string Id, int Number)> pairs) =>
        text.AppendJoin(',', pairs.Select(pair => $"{pair.Id}:{pair.Number.ToStringLookup()}"));

    private Dictionary<string, int> Index() =>
        _lookupIndex ?? throw new InvalidOperationException("this instance of LookupCounter is not editable");
}
