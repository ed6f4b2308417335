namespace Murvel.Shared.Csv;

/// <summary>Hands each message line to the handler of its kind.</summary>
public sealed class CsvMessageDispatcher(
    IReadOnlyCollection<(CsvDataObjectMeta Meta, Action<CsvRecord, CsvMessageDispatcher> Handler)> handleMap)
    : CsvHandlerTable<Action<CsvRecord, CsvMessageDispatcher>>(handleMap)
{
    public void ProcessMessage(string line) => FindHandler(line, out var record)(record, this);
}

/// <summary>A <see cref="CsvMessageDispatcher"/> whose handlers answer.</summary>
public sealed class CsvMessageDispatcher<TResult>(
    IReadOnlyCollection<(CsvDataObjectMeta Meta, Func<CsvRecord, CsvMessageDispatcher<TResult>, TResult> Handler)> handleMap)
    : CsvHandlerTable<Func<CsvRecord, CsvMessageDispatcher<TResult>, TResult>>(handleMap)
{
    public TResult ProcessMessage(string line) => FindHandler(line, out var record)(record, this);
}

/// <summary>A <see cref="CsvMessageDispatcher"/> whose handlers get a context and answer.</summary>
public sealed class CsvMessageDispatcher<TContext, TResult>(
    IReadOnlyCollection<(CsvDataObjectMeta Meta, Func<CsvRecord, CsvMessageDispatcher<TContext, TResult>, TContext, TResult> Handler)> handleMap)
    : CsvHandlerTable<Func<CsvRecord, CsvMessageDispatcher<TContext, TResult>, TContext, TResult>>(handleMap)
{
    public TResult ProcessMessage(string line, TContext context) => FindHandler(line, out var record)(record, this, context);
}
