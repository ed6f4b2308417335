namespace Murvel.Model.Core;

/// <summary>Where a rule tells what breaks it.</summary>
public sealed class DesignReport
{
    private readonly DesignAudit _audit;

    internal DesignReport(DesignAudit audit) => _audit = audit;

    /// <summary>Tells it at the place of the record.</summary>
    public void Error(Description record, string message) => _audit.Report(record.Id, $"'{record.Id}' {message}");

    /// <summary>Tells it at the place of a text that was read from the content, such as an id that a record has kept.</summary>
    public void Error(string written, string message) => _audit.Report(written, message);

    /// <summary>Tells what the record's own validation logs.</summary>
    public void Validate(Description record, Action validate) => _audit.Guard($"'{record.Id}'", record.Id, validate);

    /// <summary>Tells every way that leads from a record back to it.</summary>
    /// <param name="next">The ids that a record leads to; those that the table lacks are passed over.</param>
    public void ExpectNoCycles<T>(Descriptions<T> table, Func<T, IEnumerable<string>> next)
    {
        var done = new HashSet<string>();
        var way = new List<string>();
        foreach (var id in table.Keys)
            Visit(id);

        void Visit(string id)
        {
            if (way.IndexOf(id) is >= 0 and var start)
                Error(id, $"{table.CollectionName} lead in a circle: {string.Join(" > ", way.Skip(start).Append(id))}");
            if (!done.Add(id) || !table.TryGetValue(id, out var record))
                return;

            way.Add(id);
            foreach (var following in next(record))
                Visit(following);
            way.RemoveAt(way.Count - 1);
        }
    }
}
