/*
 * Turns the number of occupied defence slots into a level of icons for the row.
 */
using Murvel.Model.Company;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>How many defend the grounds, until all have fallen.</summary>
public sealed class ClanPvPLocationDefendersRowController : ClanPvPLocationRowController
{
    public void Setup(LocationModel locationModel)
    {
        var slots = locationModel.Buildings.Get<ClanBuildingModel>()
            .SelectMany(static building => building.DefenceSlots.Values).Where(static slot => slot.HasCharacter).ToList();
        var levels = Manager.RunningPlayer.ClanPvP.Description.DefenceSlot.GoToDialogLevels;
        // Thresholds must ascend, as counting stops at the first one not reached: 4 slots against
        // 1, 3, 6 give level 2. Without defenders the row isn't complete.
        Setup(slots.Count > 0 && slots.TrueForAll(static slot => slot.IsDead), levels.TakeWhile(least => slots.Count >= least).Count());
    }
}
