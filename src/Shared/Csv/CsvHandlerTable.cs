namespace Murvel.Shared.Csv;

/// <summary>What the dispatchers have in common: a handler for each kind of message.</summary>
public abstract class CsvHandlerTable<THandler> : CsvDataObjectDescriptor
{
    private readonly Dictionary<string, THandler> _handlers;

    protected CsvHandlerTable(IReadOnlyCollection<(CsvDataObjectMeta Meta, THandler Handler)> handleMap)
        : base(handleMap.Select(pair => pair.Meta).ToArray()) =>
        _handlers = handleMap.ToDictionary(pair => pair.Meta.CsvHeader.CsvId, pair => pair.Handler);

    protected THandler FindHandler(string line, out CsvRecord record)
    {
        record = ParseSingleRecord(line);
        return _handlers[record.Header.CsvId];
    }
}
