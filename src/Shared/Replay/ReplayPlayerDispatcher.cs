using Murvel.Shared.Diagnostics;

namespace Murvel.Shared.Replay;

/// <summary>Reads a replay record by record and hands each to the handler of its kind; those without one are read over.</summary>
public sealed class ReplayPlayerDispatcher : IDisposable
{
    private readonly ReplayPlayer _player;
    private readonly Dictionary<short, Action> _handlers = [];
    private readonly IReadOnlyDictionary<Type, short> _replayTypeToId;
    private readonly Dictionary<short, Type> _replayIdToType;
    private Action? _errorHandler;

    public ReplayPlayerDispatcher(ReplayPlayer player)
    {
        _player = player;
        _replayTypeToId = ReplayMeta.ReplayViewFormats[player.FormatVersion];
        _replayIdToType = _replayTypeToId.ToDictionary(pair => pair.Value, pair => pair.Key);
    }

    public ReplayPlayer Player => _player;

    public ReplayPlayerDispatcher AddHandler<T>(Action<T> handler)
        where T : ReplayView
    {
        _handlers.Add(_replayTypeToId[typeof(T)], () => handler(_player.EndReadReplayView<T>()));
        return this;
    }

    /// <summary>Sets what is called when a record can't be read or its handler fails.</summary>
    public ReplayPlayerDispatcher SubscribeOnError(Action onError)
    {
        _errorHandler = onError;
        return this;
    }

    /// <summary>Handles the next record. False: there is none, or it failed.</summary>
    public bool Read()
    {
        try
        {
            return ReadUnsafe();
        }
        catch (Exception e)
        {
            GameLog.Error($"ReplayPlayerDispatcher: {e.Message}", e);
            _errorHandler?.Invoke();
            return false;
        }
    }

    /// <summary><see cref="Read"/> that lets errors pass.</summary>
    public bool ReadUnsafe()
    {
        if (_player.IsEmpty)
            return false;

        var code = _player.BeginReadReplayView();
        if (_handlers.TryGetValue(code, out var handler))
            handler();
        else
            _player.EndReadReplayView(_replayIdToType[code]);
        return true;
    }

    public void Dispose()
    {
        _player.Dispose();
        _handlers.Clear();
        _errorHandler = null;
    }
}
