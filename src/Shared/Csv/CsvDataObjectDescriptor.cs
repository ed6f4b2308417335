namespace Murvel.Shared.Csv;

/// <summary>Reads messages of several kinds into objects.</summary>
public class CsvDataObjectDescriptor : CsvDescriptor
{
    private readonly Dictionary<string, CsvDataObjectMeta> _metas;

    public CsvDataObjectDescriptor(IReadOnlyCollection<CsvDataObjectMeta> metas)
        : base(metas.Select(meta => meta.CsvHeader)) => _metas = metas.ToDictionary(meta => meta.CsvHeader.CsvId);

    public object Parse(string line)
    {
        var record = ParseSingleRecord(line);
        return CsvToDto.Parse(record, _metas[record.Header.CsvId]);
    }

    public T Parse<T>(CsvRecord record) => Parse<T>(record, record.Header.CsvId);

    /// <summary>Reads a record as one of another kind than its own.</summary>
    public T Parse<T>(CsvRecord record, string csvId) => (T)CsvToDto.Parse(record, _metas[csvId]);
}
