/*
 * Builds dispatchers from typed handlers, so that a handler receives a finished object instead of
 * a record. Each Add pairs a header and a message class with a wrapper that parses the record
 * through the dispatcher and then calls the handler; Create passes the collected pairs on. The
 * three classes differ only in whether handlers return a result and take a context.
 */
namespace Murvel.Shared.Csv;

/// <summary>Collects handlers of parsed messages for a <see cref="CsvMessageDispatcher"/>.</summary>
public sealed class CsvMessageDispatcherCallbacks
{
    private readonly List<(CsvDataObjectMeta, Action<CsvRecord, CsvMessageDispatcher>)> _handlers = [];

    public CsvMessageDispatcherCallbacks Add<T>(string header, Action<T> handler)
    {
        // T serves both as the class described to the dispatcher and as the one parsed into, which
        // keeps the cast inside Parse valid.
        _handlers.Add((new(header, typeof(T)), (record, dispatcher) => handler(dispatcher.Parse<T>(record))));
        return this;
    }

    /// <summary>
    /// The dispatcher copies the pairs into dictionaries keyed by the header's first column, so a
    /// repeated id throws here and not in Add.
    /// </summary>
    public CsvMessageDispatcher Create() => new(_handlers);
}

/// <inheritdoc cref="CsvMessageDispatcherCallbacks"/>
public sealed class CsvMessageDispatcherCallbacks<TResult>
{
    private readonly List<(CsvDataObjectMeta, Func<CsvRecord, CsvMessageDispatcher<TResult>, TResult>)> _handlers = [];

    public CsvMessageDispatcherCallbacks<TResult> Add<T>(string header, Func<T, TResult> handler)
    {
        _handlers.Add((new(header, typeof(T)), (record, dispatcher) => handler(dispatcher.Parse<T>(record))));
        return this;
    }

    public CsvMessageDispatcher<TResult> Create() => new(_handlers);
}

/// <inheritdoc cref="CsvMessageDispatcherCallbacks"/>
public sealed class CsvMessageDispatcherCallbacks<TContext, TResult>
{
    private readonly List<(CsvDataObjectMeta, Func<CsvRecord, CsvMessageDispatcher<TContext, TResult>, TContext, TResult>)> _handlers = [];

    public CsvMessageDispatcherCallbacks<TContext, TResult> Add<T>(string header, Func<T, TContext, TResult> handler)
    {
        _handlers.Add((new(header, typeof(T)), (record, dispatcher, context) => handler(dispatcher.Parse<T>(record), context)));
        return this;
    }

    public CsvMessageDispatcher<TContext, TResult> Create() => new(_handlers);
}
