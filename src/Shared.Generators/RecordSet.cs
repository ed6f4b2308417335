namespace Murvel.Shared.Generators;

/// <summary>The record classes of the project: those that declare something to be saved, and all that these lead to.</summary>
internal sealed class RecordSet
{
    private readonly Dictionary<string, ClassModel> _records = [];
    private readonly ILookup<string, ClassModel> _derived;
    private readonly ILookup<string, ClassModel> _kinds;

    public RecordSet(IEnumerable<ClassModel> classes)
    {
        Dictionary<string, ClassModel> all = [];
        foreach (var model in classes)
            all[model.FullName] = model;
        var derived = all.Values.Where(c => c.Base is not null).ToLookup(c => c.Base!);

        var found = new Queue<ClassModel>(all.Values.Where(c => c.Fields.Count > 0 || c.Tag is not null));
        while (found.Count > 0)
        {
            var model = found.Dequeue();
            if (_records.ContainsKey(model.FullName))
                continue;
            _records.Add(model.FullName, model);

            // A base that saves nothing matters only to the kinds of which a save can name one.
            bool hasBase = model.Tag is not null || model.Base is not null && all.TryGetValue(model.Base, out var above) && above.Fields.Count > 0;
            var names = model.Fields.Select(f => f.Record).Append(hasBase ? model.Base : null).OfType<string>();
            foreach (var next in names.Where(all.ContainsKey).Select(name => all[name]).Concat(derived[model.FullName]))
                found.Enqueue(next);
        }

        _derived = _records.Values.Where(c => c.Base is not null).ToLookup(c => c.Base!);
        _kinds = _records.Values.Where(c => c.Tag is not null && c.Base is not null).OrderBy(c => c.Tag, StringComparer.Ordinal)
            .ToLookup(c => OwnerOf(c).FullName);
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

    /// <summary>The records that are read in place of this one when the save names them.</summary>
    public IEnumerable<ClassModel> KindsOf(ClassModel record) => _kinds[record.FullName];

    /// <summary>All that reading this class can give by their tags: its own kinds, and the kinds of those.</summary>
    public IEnumerable<ClassModel> AllKindsOf(ClassModel record) => KindsOf(record).SelectMany(kind => AllKindsOf(kind).Prepend(kind));

    public ClassModel? BaseOf(ClassModel record) =>
        record.Base is not null && _records.TryGetValue(record.Base, out var above) ? above : null;

    /// <summary>
    /// What goes wrong among classes: a tag stands for one class in the whole family, a design type for one kind of a record, and a
    /// class without a tag would be read back as its base.
    /// </summary>
    public IEnumerable<Misuse> FindMisuses()
    {
        foreach (var twins in Records.GroupBy(record => record.Name).Where(group => group.Count() > 1))
            yield return new Misuse("MUR007", null, twins.First().FullName, twins.Last().FullName);

        foreach (var root in Records.Where(record => BaseOf(record) is null))
        {
            foreach (var twins in AllKindsOf(root).GroupBy(kind => kind.Tag).Where(group => group.Count() > 1))
                yield return new Misuse("MUR003", twins.Last().Place, twins.Key!, twins.First().Name);
            if (!_kinds.Contains(root.FullName))
                continue;
            foreach (var lost in Descendants(root).Where(record => record.Tag is null && !HasDerived(record)))
                yield return new Misuse("MUR008", lost.Place, lost.Name, OwnerOf(lost).Name);
        }

        foreach (var owner in Records)
        {
            var claims = KindsOf(owner).SelectMany(kind => kind.Types.Select(type => (Type: type, Kind: kind)));
            foreach (var twins in claims.GroupBy(claim => claim.Type).Where(group => group.Count() > 1))
                yield return new Misuse("MUR009", twins.Last().Kind.Place, twins.Key, twins.First().Kind.Name);
        }
    }

    /// <summary>The nearest record above that has a tag itself, or else the root of the family.</summary>
    private ClassModel OwnerOf(ClassModel record)
    {
        var above = BaseOf(record)!;
        while (above.Tag is null && BaseOf(above) is { } next)
            above = next;
        return above;
    }
}
