using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Collects what one gathering yields, so that it can be announced as one result.</summary>
public struct GatheringRewardResults
{
    private IRewardResult? _result;
    private List<IRewardResult>? _compositeResults;

    public readonly bool IsEmpty() => _result == null;

    public void Add(IRewardResult result)
    {
        if (_result == null)
            _result = result;
        else
            (_compositeResults ??= [_result]).Add(result);
    }

    /// <summary>Null if nothing was added.</summary>
    public readonly IRewardResult? Build() =>
        _compositeResults == null ? _result : new CompositeRewardResult("composite", _compositeResults);
}
