namespace Murvel.Model.Places;

/// <summary>What a search for a way works with, kept for the next one.</summary>
public sealed class NavigationMapSearchSession
{
    public HashSet<NavigationMapGraphNode> Visited { get; } = [];

    /// <summary>From where each node was reached.</summary>
    public Dictionary<NavigationMapGraphNode, NavigationMapGraphNode> Parent { get; } = [];

    public Queue<NavigationMapGraphNode> Queue { get; } = [];

    /// <summary>The target first.</summary>
    public List<NavigationMapGraphNode> Result { get; } = [];

    public void Clear()
    {
        Visited.Clear();
        Parent.Clear();
        Queue.Clear();
        Result.Clear();
    }
}
