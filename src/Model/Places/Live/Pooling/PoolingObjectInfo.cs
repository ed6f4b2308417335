namespace Murvel.Model.Places;

/// <summary>How many objects of one pooling id a location is likely to need at once.</summary>
public sealed class PoolingObjectInfo(string poolingImmutableHashId, LocationLivePoolTemplateObject objectTemplate)
{
    public string PoolingImmutableHashId { get; } = poolingImmutableHashId;

    public LocationLivePoolTemplateObject ObjectTemplate { get; } = objectTemplate;

    /// <summary>The chances of all candidates that can yield it, added up.</summary>
    public double ProbabilityChanceSum { get; private set; }

    /// <summary>The number of those candidates.</summary>
    public int Count { get; private set; }

    /// <summary>The largest limit among their managers; what only unlimited managers spawn is not made in advance.</summary>
    public int MaxMaxActive { get; private set; }

    public int ProbableNumberForPool
    {
        get
        {
            var expected = Count > MaxMaxActive ? ProbabilityChanceSum / Count * MaxMaxActive : ProbabilityChanceSum;
            var margin = 2 * ProbabilityChanceSum < 10 ? 1 : 10;
            return Math.Min(MaxMaxActive, (int)Math.Ceiling(margin + expected));
        }
    }

    /// <summary>How many are made in the end.</summary>
    public int NumberForPool { get; set; }

    public void RegisterObjectChanceSum(double chance, int maxActive)
    {
        ProbabilityChanceSum += chance;
        Count++;
        MaxMaxActive = Math.Max(MaxMaxActive, maxActive);
    }
}
