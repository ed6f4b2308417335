using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The sides of a cave vertex; up is towards greater z.</summary>
[Flags]
public enum CaveDir
{
    Up = 1,
    Right = 2,
    Down = 4,
    Left = 8,
    All = Up | Right | Down | Left,
}

/// <summary>A vertex for each chunk of a location, and the edges between them that corridors can open.</summary>
public sealed class CaveGraph
{
    public CaveGraph(SimpleGrid chunks)
    {
        (SizeX, SizeY, WorldCellSize) = (chunks.SizeX, chunks.SizeY, chunks.CellSize);
        Vertices = new CaveVertex[SizeX, SizeY];
        for (var x = 0; x < SizeX; x++)
            for (var y = 0; y < SizeY; y++)
            {
                var distToBorder = Math.Min(Math.Min(x, SizeX - 1 - x), Math.Min(y, SizeY - 1 - y));
                var vertex = Vertices[x, y] = new CaveVertex(x, y, GetWorldPos(x, y), distToBorder);
                VerticesEnumerable.Add(vertex);
                if (x > 0)
                    AddEdge(vertex, Vertices[x - 1, y]);
                if (y > 0)
                    AddEdge(vertex, Vertices[x, y - 1]);
            }
    }

    public int SizeX { get; }

    public int SizeY { get; }

    /// <summary>A vertex's side, in metres.</summary>
    public float WorldCellSize { get; }

    public CaveVertex[,] Vertices { get; }

    /// <summary>Column after column.</summary>
    public List<CaveVertex> VerticesEnumerable { get; } = [];

    public List<CaveEdge> EdgesEnumerable { get; } = [];

    public static CaveEdge GetEdge(CaveVertex p1, CaveVertex p2) => p1.Edges.First(edge => edge.V1 == p2 || edge.V2 == p2);

    public static List<CaveEdge> VertexPath2EdgePath(List<CaveVertex> vertices) => [.. vertices.Zip(vertices.Skip(1), GetEdge)];

    /// <summary>The shortest way along corridors, with both ends; empty when there is none.</summary>
    public static List<CaveVertex> FindPath(CaveVertex start, CaveVertex end)
    {
        Dictionary<CaveVertex, CaveVertex> parents = [];
        foreach (var (vertex, _) in Graphs.Spread([start], vertex => vertex.AvailableVertices))
            foreach (var next in vertex.AvailableVertices)
                parents.TryAdd(next, vertex);

        List<CaveVertex> path = [end];
        while (path[0] != start)
        {
            if (!parents.TryGetValue(path[0], out var parent))
                return [];
            path.Insert(0, parent);
        }

        return path;
    }

    public Vector3 GetWorldPos(float x, float y) => new Vector3(x + 0.5f - SizeX / 2f, 0, y + 0.5f - SizeY / 2f) * WorldCellSize;

    /// <summary>Whether no corridor leads from the vertex to its neighbour at (x, y).</summary>
    public bool IsWall(CaveVertex v, int x, int y) => x < 0 || y < 0 || x >= SizeX || y >= SizeY || !GetEdge(v, Vertices[x, y]).IsOpen;

    public CaveDir GetWalls(CaveVertex v) =>
        (IsWall(v, v.X, v.Y + 1) ? CaveDir.Up : 0) | (IsWall(v, v.X + 1, v.Y) ? CaveDir.Right : 0)
        | (IsWall(v, v.X, v.Y - 1) ? CaveDir.Down : 0) | (IsWall(v, v.X - 1, v.Y) ? CaveDir.Left : 0);

    /// <summary>Digging only ever adds crossings and shortens ways, so no vertex needs resetting.</summary>
    public void UpdateDistToCross()
    {
        foreach (var (vertex, steps) in Graphs.Spread(VerticesEnumerable.Where(vertex => vertex.Cross), vertex => vertex.AvailableVertices))
            vertex.DistToCross = steps;
    }

    private void AddEdge(CaveVertex v1, CaveVertex v2)
    {
        var edge = new CaveEdge(v1, v2);
        v1.Edges.Add(edge);
        v2.Edges.Add(edge);
        EdgesEnumerable.Add(edge);
    }
}
