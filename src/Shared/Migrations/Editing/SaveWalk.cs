using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Shows the objects of a save to visitors, outermost first. Old saves are walked through a dozen times when they are
/// loaded, and most objects interest nobody: that has to be found out fast.
/// </summary>
internal sealed class SaveWalk
{
    private readonly Visitor[] _visitors;

    /// <summary>A bit for each visitor that looks for a key.</summary>
    private readonly Dictionary<string, int> _interest = [];

    /// <summary>A bit for each length that one of these keys has: most other keys are shorter.</summary>
    private readonly long _lengths;

    public SaveWalk(Visitor[] visitors)
    {
        _visitors = visitors;
        for (int i = 0; i < visitors.Length; i++)
        {
            foreach (string key in visitors[i].Keys)
            {
                _interest[key] = _interest.GetValueOrDefault(key) | 1 << i;
                _lengths |= 1L << key.Length;
            }
        }
    }

    public void Show(RawNode data) => Show(data, (1 << _visitors.Length) - 1);

    /// <param name="active">A bit for each visitor that still looks for something here.</param>
    private void Show(RawNode node, int active)
    {
        int interested = 0;
        bool hasChildren = false;
        for (int i = 0; i < node.Count; i++)
        {
            (string key, object? child) = node.GetAt(i);
            if ((_lengths >> key.Length & 1) != 0)
                interested |= _interest.GetValueOrDefault(key);
            hasChildren |= child is RawNode or RawList;
        }

        if (interested != 0)
            active = Visit(node, interested & active, active);
        for (int i = 0; hasChildren && active != 0 && i < node.Count; i++)
        {
            object? child = node.GetAt(i).Value;
            if (child is RawNode childNode)
                Show(childNode, active);
            else if (child is RawList list)
                Show(list, active);
        }
    }

    private void Show(RawList list, int active)
    {
        foreach (object? element in list)
        {
            if (element is RawNode node)
                Show(node, active);
            else if (element is RawList inner)
                Show(inner, active);
        }
    }

    private int Visit(RawNode node, int interested, int active)
    {
        for (int i = 0; i < _visitors.Length; i++)
        {
            if ((interested & 1 << i) != 0 && _visitors[i].Visit(node))
                active &= ~(1 << i);
        }

        return active;
    }
}
