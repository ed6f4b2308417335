namespace Murvel.Model.Places;

/// <summary>The search that regions, corners, cave vertices and cells have in common.</summary>
public static class Graphs
{
    /// <summary>Everything that can be reached from the starts, breadth first, with the steps from the nearest of them.</summary>
    public static List<(T Node, int Steps)> Spread<T>(IEnumerable<T> starts, Func<T, IEnumerable<T>> neighbours)
    {
        HashSet<T> seen = [];
        List<(T Node, int Steps)> reached = [.. starts.Where(seen.Add).Select(start => (start, 0))];
        for (var i = 0; i < reached.Count; i++)
        {
            var (node, steps) = reached[i];
            foreach (var next in neighbours(node))
            {
                if (seen.Add(next))
                    reached.Add((next, steps + 1));
            }
        }

        return reached;
    }
}
