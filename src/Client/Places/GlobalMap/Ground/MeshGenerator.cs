using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <summary>Scatters grass evenly over the ground, in squares that can be drawn one by one.</summary>
public static class MeshGenerator
{
    private const int FirstIndex = 20;
    private const int TriesPerSpot = 20;
    private const int OffsetRange = 10000;

    /// <param name="size">Width and depth of the area, in metres.</param>
    /// <param name="offset">Its centre.</param>
    /// <param name="colorAt">Of the grass at a spot; none where there is no ground for it.</param>
    /// <param name="clusterSize">Metres.</param>
    /// <param name="gapsIn">It grows where this is low.</param>
    public static ClusterData[] GenerateGrassMesh(
        Vector2 size, Vector2 offset, GrassData grassData, Func<Vector3, Color?> colorAt, int clusterSize, UniformRandom random,
        NoiseParam? gapsIn = null)
    {
        var clusters = CreateClusters(size, offset, clusterSize);
        var noise = grassData.GrassGrowthNoise;
        if (noise.RandomizeOffset)
            noise.Offset = new Vector2(random.Range(-OffsetRange, OffsetRange), random.Range(-OffsetRange, OffsetRange));

        var (grown, last) = (0, grassData.Amount * TriesPerSpot + 1);
        for (var i = 0; grown < grassData.Amount; i++)
        {
            var share = new Vector2(HaltonSequence(i + FirstIndex, 2), HaltonSequence(i + FirstIndex, 3));
            var at = size * (share - new Vector2(0.5f)) + offset;
            var spot = new Vector3(at.X, 0, at.Y);
            if (colorAt(spot) is { } color && NoiseTerrain.CheckValidNoiseValue(at.X, at.Y, noise, random, gapsIn, invertnoiseParam2: true))
            {
                clusters[GetClusterByPos(at.X, at.Y, size, offset, clusterSize)].Spots.Add((spot, color));
                grown++;
            }

            if (i < last)
                continue;
            GameLog.Info("Can't fill all amount. Too many itteration.");
            break;
        }

        foreach (var cluster in clusters)
            cluster.MeshData.AddData(cluster.Spots, grassData, random);
        return clusters;
    }

    /// <summary>Numbers from 0 to 1 that fill the range evenly, however many are taken.</summary>
    public static float HaltonSequence(int index, int haltonBase)
    {
        var (fraction, result) = (1f, 0f);
        for (; index >= 1; index /= haltonBase)
        {
            fraction /= haltonBase;
            result += fraction * (index % haltonBase);
        }

        return result;
    }

    private static int ColumnsOf(Vector2 size, int clusterSize) => (int)MathF.Ceiling(size.X / clusterSize - 1) + 1;

    /// <summary>Row by row from the lower left.</summary>
    private static ClusterData[] CreateClusters(Vector2 size, Vector2 offset, int clusterSize)
    {
        var (columns, rows) = (ColumnsOf(size, clusterSize), (int)MathF.Ceiling(size.Y / clusterSize - 1) + 1);
        return [.. from row in Enumerable.Range(0, rows)
            from column in Enumerable.Range(0, columns)
            let corner = offset - size / 2 + new Vector2(column, row) * clusterSize
            select new ClusterData(new Vector3(corner.X, 0, corner.Y))];
    }

    private static int GetClusterByPos(float x, float z, Vector2 size, Vector2 offset, int clusterSize)
    {
        var (column, row) = ((int)((size.X / 2 + x - offset.X) / clusterSize), (int)((size.Y / 2 + z - offset.Y) / clusterSize));
        return column + row * ColumnsOf(size, clusterSize);
    }
}
