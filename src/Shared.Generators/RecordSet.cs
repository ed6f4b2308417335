namespace Murvel.Shared.Generators;

/// <summary>The record classes of the project: those that declare something to be saved, and all that these lead to.</summary>
internal sealed class RecordSet
{
    private readonly Dictionary<string, ClassModel> _records = [];
    private readonly ILookup<string, ClassModel> _derived;

    public RecordSet(IEnumerable<ClassModel> classes)
    {
        Dictionary<string, ClassModel> all = [];
        foreach (var model in classes)
            all[model.FullName] = model;
        var derived = all.Values.Where(c => c.Base is not null).ToLookup(c => c.Base!);

        var found = new Queue<ClassModel>(all.Values.Where(c => c.Fields.Count > 0 || c.Includes.Count > 0));
        while (found.Count > 0)
        {
            var model = found.Dequeue();
            if (_records.ContainsKey(model.FullName))
                continue;
            _records.Add(model.FullName, model);

            var names = model.Fields.Select(f => f.Record).Append(model.Base).OfType<string>();
            foreach (var next in names.Where(all.ContainsKey).Select(name => all[name]).Concat(derived[model.FullName]))
                found.Enqueue(next);
        }

        _derived = _records.Values.Where(c => c.Base is not null).ToLookup(c => c.Base!);
    }

    public IEnumerable<ClassModel> Records => _records.Values.OrderBy(r => r.FullName, StringComparer.Ordinal);

    public ClassModel this[string fullName] => _records[fullName];

    public bool HasDerived(ClassModel record) => _derived.Contains(record.FullName);

    /// <summary>The class itself, then its base, up to the root.</summary>
    public IEnumerable<ClassModel> Lineage(ClassModel record)
    {
        for (var current = record; current is not null; current = BaseOf(current))
            yield return current;
    }

    /// <summary>Every class below, each before the one that it derives from.</summary>
    public IEnumerable<ClassModel> Descendants(ClassModel record) =>
        _derived[record.FullName].OrderBy(d => d.Name, StringComparer.Ordinal).SelectMany(d => Descendants(d).Append(d));

    /// <summary>The tags that reading this class understands: its own and those that the tagged classes declare.</summary>
    public IReadOnlyDictionary<string, ClassModel> Tags(ClassModel record)
    {
        Dictionary<string, ClassModel> tags = [];
        AddTags(record, tags);
        return tags;
    }

    public ClassModel? BaseOf(ClassModel record) =>
        record.Base is not null && _records.TryGetValue(record.Base, out var above) ? above : null;

    private void AddTags(ClassModel record, Dictionary<string, ClassModel> tags)
    {
        foreach (var include in record.Includes)
        {
            if (tags.ContainsKey(include.Tag) || !_records.TryGetValue(include.Class, out var included))
                continue;
            tags.Add(include.Tag, included);
            AddTags(included, tags);
        }
    }
}
