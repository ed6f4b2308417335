using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>
/// Tells where the objects, arrays, keys and texts of a tree were written. It knows them by identity, so an id that a record
/// has read and kept still leads back to its place.
/// </summary>
public sealed class Origins
{
    private readonly Dictionary<object, SourcePlace> _places = new(ReferenceEqualityComparer.Instance);

    public SourcePlace? Of(object? part) => part is not null && _places.TryGetValue(part, out var place) ? place : null;

    /// <summary>The place of a key; of one that is missing, the place of the object that lacks it.</summary>
    public SourcePlace? Of(RawNode node, string key) =>
        (node.IndexOf(key) is >= 0 and var index ? Of(node.GetAt(index).Key) : null) ?? Of(node);

    /// <summary>A deep copy whose parts have the places of the original's.</summary>
    public object? Copy(object? value)
    {
        switch (value)
        {
            case RawNode node:
                var copy = new RawNode(node.Count);
                foreach (var (key, child) in node)
                    copy.Add(key, Copy(child));
                return Inherit(copy, node);
            case RawList list:
                return Inherit(new RawList(list.Select(Copy)), list);
            default:
                return value;
        }
    }

    internal T Note<T>(T part, SourcePlace place)
        where T : class
    {
        // There is only one empty text.
        if (part is not "")
            _places.TryAdd(part, place);
        return part;
    }

    /// <summary>Gives something that was made from a written part the place of that part, unless it has one.</summary>
    internal T Inherit<T>(T part, object source)
        where T : class =>
        Of(source) is { } place ? Note(part, place) : part;
}
