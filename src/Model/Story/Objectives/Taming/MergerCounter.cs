using Murvel.Model.Home;

namespace Murvel.Model.Story;

/// <summary>Counts an objective that is done at the merger.</summary>
public abstract class MergerCounter(Objective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
{
    protected override PinnedTargets Targets => IsTask ? PinnedTargets.None : PinnedTargets.Building;

    public override bool CheckRelationTo(BuildingModel building) => building is MergerBuildingModel;
}
