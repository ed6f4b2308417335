/*
 * Reads a building's creation parameters into the class that their "type" names. Builder hands
 * that string to ModelFactoryManager as the key, to be matched with the TypeKey attributes below,
 * and the node as the constructor's argument. A further kind needs its own subclass and key, and a
 * case in LocationValidationContext.TryGetBuildingMappedLocationDescriptionType, by which
 * BuildingGenItem checks the class.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The parameters with which a location creates one of its buildings.</summary>
[TypeFamily(typeof(RawNode))]
public abstract class BuildingLocationDescription(RawNode descrNode)
{
    public string Type { get; } = descrNode.GetString("type");

    /// <summary>
    /// The type is read from the node here because it must be known before there is an instance;
    /// the constructor then reads it again for the property.
    /// </summary>
    public static BuildingLocationDescription Builder(RawNode descrNode) =>
        ModelFactoryManager.Build<BuildingLocationDescription>(descrNode.GetString("type"), descrNode);
}

/// <summary>What a container holds at first.</summary>
[TypeKey<BuildingLocationDescription>("container")]
public sealed class ContainerBuildingLocationDescription(RawNode descrNode) : BuildingLocationDescription(descrNode)
{
    public string StackCollectionId { get; } = descrNode.GetString("stack_collection_id");

    public string CreationRewardId { get; } = descrNode.GetString("reward_id");
}

/// <summary>The amounts of a collection's items.</summary>
[TypeKey<BuildingLocationDescription>("collection")]
public sealed class CollectionBuildingLocationDescription : BuildingLocationDescription
{
    public CollectionBuildingLocationDescription(RawNode descrNode)
        : base(descrNode)
    {
        // The keys are the ids and the values their amounts: "wood" with 5 and "stone" with 2
        // become two entries. Add throws if an id comes twice.
        var amounts = descrNode.GetNode("stack_ids");
        foreach (var id in amounts.Keys)
            Collection.Add(id, amounts.GetInt(id));
    }

    /// <summary>
    /// Its initializer runs before the constructor's body, which can therefore fill it. The entries
    /// keep the order in which they were added.
    /// </summary>
    public OrderedDictionary<string, int> Collection { get; } = [];
}
