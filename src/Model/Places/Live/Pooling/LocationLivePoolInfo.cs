namespace Murvel.Model.Places;

/// <summary>The estimate of a location's pool, by pooling id.</summary>
public sealed class LocationLivePoolInfo
{
    public OrderedDictionary<string, PoolingObjectInfo> PoolInfoTable { get; } = [];

    public void Register(LocationLivePoolTemplateObject template, double chance, int maxActive)
    {
        var id = PoolingIds.BuildPoolingImmutableHashId(template);
        if (!PoolInfoTable.TryGetValue(id, out var info))
            PoolInfoTable.Add(id, info = new PoolingObjectInfo(id, template));
        info.RegisterObjectChanceSum(chance, maxActive);
    }

    /// <param name="charactersReferenceSize">If positive, the characters are scaled down to about this many; each kind keeps one.</param>
    public void CalculatePoolSizes(int charactersReferenceSize)
    {
        var characters = PoolInfoTable.Values.Where(info => info.ObjectTemplate.IsCharacter).Sum(info => info.ProbableNumberForPool);
        var isScaled = charactersReferenceSize > 0 && charactersReferenceSize < characters;
        foreach (var info in PoolInfoTable.Values)
        {
            var number = info.ProbableNumberForPool;
            info.NumberForPool = isScaled && info.ObjectTemplate.IsCharacter && number > 1
                ? Math.Max(1, number * charactersReferenceSize / characters)
                : number;
        }
    }
}
