/*
 * Asks the spatial grid for resources in range, filters them by amount, id and contents, and
 * offers the rest to the base class, which draws one of the nearest.
 */
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores one of the resources nearest to a character or a point.</summary>
public sealed class BrkGetRandomNearestResource : NearestChoiceTask<ResourceObjectModel, SharedBrkResourceObjectVariable>
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 searchPosition = new();
    public bool checkResources;
    public SharedStringList resources = new();
    public SharedFloat maxDistance = new();
    public bool checkInventory;
    public bool checkStatElement;
    public SharedString elementId = new();

    protected override void OfferCandidates()
    {
        var from = owner.PositionOr(searchPosition);
        var grid = Context.World.Providers.SpatialPartitioning;
        // The query is disposed when the method ends, so its list must not be kept.
        using var query = grid.TakeQuery();
        grid.QueryResourceObjectsInRange(query.ResourceObjects, from, maxDistance.Value);
        foreach (var resource in query.ResourceObjects)
        {
            if (resource.Amount > 0 && (!checkResources || resources.Contains(resource.Description.Id)) && HoldsWanted(resource.Loot))
                Offer(resource, resource.Position, from);
        }
    }

    /// <summary>
    /// Without checkInventory everything passes. With it, missing or empty loot fails, and other
    /// loot passes unless checkStatElement also asks for an element.
    /// </summary>
    private bool HoldsWanted(IInventories? loot)
    {
        if (!checkInventory || loot is null || loot.IsEmpty())
            return !checkInventory;
        if (!checkStatElement)
            return true;
        // Reached only with both checks on and loot present; an unknown element turns the resource
        // down.
        if (Context.References.Elements.Find(elementId) is not { } element)
            return this.Reject($"BehaviorDesigner: BrkGetRandomNearestResource invalid element '{elementId.Value}' is not exists.");

        foreach (var cell in loot.Cells)
        {
            // A cell without a stack gives null, which can't equal the element found above.
            if (cell.Stack?.GetDescription().Element == element)
                return true;
        }

        return false;
    }
}
