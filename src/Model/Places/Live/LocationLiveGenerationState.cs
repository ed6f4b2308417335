using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Groups the candidates of the placer pass, and knows which of their points are occupied.</summary>
public sealed class LocationLiveGenerationState(References references)
{
    private readonly List<ResultInfo> _resultInfoList = [];
    private readonly HashSet<UniquePointItem> _pointGroupRestrictions = [];

    public IReadOnlyList<ResultInfo> ResultInfoList => _resultInfoList;

    /// <summary>A compound placement makes one group, as do a manager's alternatives for one point; any other item is alone.</summary>
    public void ProcessLocationGenResult(LocationGenResult result)
    {
        _resultInfoList.Clear();
        Dictionary<(PlacerManagerDescription, object), ResultInfo> groups = [];
        foreach (var item in result.ItemsList)
        {
            if (item.PlacingGenResult is not { PlacerManagerItem: { } placement } path)
                continue;

            var manager = references.PlacerManagers[placement.PlacerManagerId];
            var shared = manager.Compound ? placement : FindLastPoint(path) ?? (object)item;
            if (!groups.TryGetValue((manager, shared), out var group))
            {
                groups.Add((manager, shared), group = new ResultInfo(manager, []));
                _resultInfoList.Add(group);
            }

            group.Items.Add(item);
        }
    }

    public bool CheckUniquePointLock(UniquePointItem point) => _pointGroupRestrictions.Contains(point);

    /// <summary>Locks aren't counted: the first of two holders to leave frees the point.</summary>
    public void LockUniquePoint(UniquePointItem point, bool locked)
    {
        if (locked)
            _pointGroupRestrictions.Add(point);
        else
            _pointGroupRestrictions.Remove(point);
    }

    private static UniquePointItem? FindLastPoint(PlacingGenResult path) =>
        path.Instructions.LastOrDefault(step => step.UniquePointItem is not null)?.UniquePointItem;

    /// <summary>The candidates of one future placer instance.</summary>
    public sealed record ResultInfo(PlacerManagerDescription PlacerManager, List<ItemGenResult> Items);
}
