/*
 * Decides whether a shed fits the offer, from its food status and the description's two filters;
 * it keeps no state.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player leaves a shed without food.</summary>
[TypeKey<ContextOfferModel>("shed_feeder")]
public sealed class ShedFeederContextOfferModel(
    ShedFeederContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// Comparing with false is what lets a null list pass: the call then gives null, and null !=
    /// false is true. Writing == true instead would shut out offers without a list.
    /// </summary>
    public bool Check(BuildingModel building, ShedWorkbench shed) =>
        shed.CheckWorkbenchStatus(ShedWorkbenchStatus.NoFood)
        && description.BuildingIds?.Contains(building.Description.Id) != false
        && (description.BuildingSubType is null || description.BuildingSubType == building.Description.SubType);
}
