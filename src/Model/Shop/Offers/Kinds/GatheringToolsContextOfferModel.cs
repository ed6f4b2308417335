/*
 * Checks on demand whether tools are worth offering where the player now stands. Check joins the
 * conditions on movement, room, items and resources, and CountNear sums tagged items over the
 * places within reach.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when there is much to gather, room to carry it, and no tool.</summary>
[TypeKey<ContextOfferModel>("gathering_tools")]
public sealed class GatheringToolsContextOfferModel(
    GatheringToolsContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// The scan of the location's resources comes last, so it runs only if all else holds. It
    /// counts objects that have something left, not their amounts: two with 50 each count as 2. The
    /// inbox matters only for the tool, so a tool waiting there stops the offer, while gathered
    /// items there don't help it.
    /// </summary>
    public bool Check() =>
        !World.GlobalMapMovement.RoadModel.IsMoving()
        && OfferPlaces.CountFreeCells(World) >= description.EmptyCellCount
        && CountNear(description.StackTag) >= description.StackAmount
        && CountNear(description.ToolTag) + new StackCheckDescription([], [description.ToolTag]).CountInInbox(World) == 0
        && World.GlobalMap.GetLocations(World.GlobalMapMovement.GlobalMapLocationDescription.Id, null)
            .SelectMany(location => location.ResourceObjects.ToList())
            .Count(resource => resource.Amount > 0 && resource.Description.ToolTag == description.ToolTag) >= description.ResourcesLeft;

    private int CountNear(string tag)
    {
        List<IInventories> places = [.. OfferPlaces.OnPlayer(World), World.Player.Transport.Inventories];
        var wagon = World.Player.Wagon;
        // The wagon counts only while it is near the player and has a building to take inventories
        // from.
        if (World.GlobalMapMovement.IsNear(wagon.GlobalMapLocationId) && wagon.GetWagonBuilding() is { } building)
            places.Add(building.Inventories);
        // Sums amounts, not stacks: stacks of 20 and 5 give 25.
        return new StackCheckDescription([], [tag]).Find(places).Sum(stack => stack.GetAmount());
    }
}
