/*
 * Adds two ids to the params of a building, a stack collection and a reward, both empty until set
 * or loaded.
 */
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>What a container holds at first.</summary>
[TypeKey<BuildingParamsDescrView>("container")]
public sealed class ContainerBuildingParamsDescrView : BuildingParamsDescrView
{
    [DescrKey("stack_collection_id")]
    public string StackCollectionId { get; set; } = "";

    [DescrKey("reward_id")]
    public string CreationRewardId { get; set; } = "";
}
