namespace Murvel.Client.Core;

/// <summary>Takes the parts of a game or a scene through their phases.</summary>
public sealed class PartList<TPart, TWhole>(TWhole whole) where TPart : class, IPart<TWhole>
{
    private readonly List<TPart> _parts = [];

    public T Add<T>(T part) where T : TPart
    {
        _parts.Add(part);
        part.Init(whole);
        return part;
    }

    /// <summary>None before its line is reached, and none after the end.</summary>
    public T? Find<T>() where T : class, TPart
    {
        foreach (var part in _parts)
        {
            if (part is T found)
                return found;
        }

        return null;
    }

    public void ForEach(Action<TPart> phase)
    {
        // One may add others.
        for (var i = 0; i < _parts.Count; i++)
            phase(_parts[i]);
    }

    /// <inheritdoc cref="ForEach"/>
    public void ForEach<TArg>(Action<TPart, TArg> phase, TArg arg)
    {
        for (var i = 0; i < _parts.Count; i++)
            phase(_parts[i], arg);
    }

    /// <param name="isDue">Leaves the others for a later call; none: ends all.</param>
    public void End(Predicate<TPart>? isDue = null)
    {
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            var part = _parts[i];
            if (isDue?.Invoke(part) == false)
                continue;
            _parts.RemoveAt(i);
            part.Dispose();
        }
    }
}
