using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration65;

/// <summary>The new numbers of one kind of objects in one location.</summary>
internal sealed class IdRemap(InstanceIds ids)
{
    private readonly Dictionary<string, string> _newIds = [];

    public int Count => _newIds.Count;

    public string? Find(string oldId) => _newIds.GetValueOrDefault(oldId);

    /// <summary>The new number of an object, taken when it has none yet.</summary>
    public string Exchange(string oldId)
    {
        if (!_newIds.TryGetValue(oldId, out string? id))
            _newIds[oldId] = id = ids.Take();
        return id;
    }

    /// <summary>The same objects in the same order, under their new numbers.</summary>
    public RawNode Rebuild(RawNode objects)
    {
        var result = new RawNode(objects.Count);
        foreach ((string id, object? value) in objects)
            result.Add(Exchange(id), value);
        return result;
    }
}
