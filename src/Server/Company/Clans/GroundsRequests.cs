/*
 * Answers requests about a clan's grounds: reading their state, building, moving, upgrading, and
 * taking or boosting gold. All but GetState go through Change, which checks the role and the
 * index, applies one rule to the opened grounds and stores them. Build also needs the player's
 * story level, which is read from the profile before the transaction starts. Whatever throws along
 * the way undoes the whole request, payment included.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Server.Company;

/// <summary>Leaders place and move the buildings; all members do the rest. What they bring comes with their saves.</summary>
public sealed class GroundsRequests(ProfileStore profiles) : IClanRequests
{
    /// <summary>
    /// In characters. Build takes the index of a new building from the client, so its length needs
    /// a limit: 64 passes, 65 is refused.
    /// </summary>
    private const int LongestIndex = 64;

    public void Register(ClanRequestCatalogue catalogue)
    {
        catalogue.Add<StateRequest>(GetState);
        // The story level can't be read inside the transaction, so it is fetched first and handed
        // to Build as its last argument.
        catalogue.Add<BuildRequest, int>(uid => profiles.ReadPlayerAsync(uid, PublicProfile.StoryLevelOf, PublicProfile.Parts), Build);
        catalogue.Add<MoveRequest>(Move);
        catalogue.Add<UpgradeBuildingRequest>(UpgradeBuilding);
        catalogue.Add<UpgradeModuleRequest>(UpgradeModule);
        catalogue.Add<GetGoldRequest>(TakeGold);
        catalogue.Add<BoostGoldIncomeRequest>(BoostGoldIncome);
    }

    /// <summary>A client that asks for a building which isn't there gets all of them: those that are missing it then removes.</summary>
    private static StateResponse GetState(ClanWork work, StateRequest request)
    {
        var (clan, _) = work.RequireMember();
        var grounds = ClanGrounds.Open(work, clan);
        grounds.Store();
        var state = grounds.State.ToMessage();
        state.CellsWithoutDecors = null;
        // No list, an empty one or one unknown index gives the full state. If only "a" exists,
        // asking for "a" and "b" returns everything; asking for "a" alone returns just that
        // building.
        state.IsFullState = request.BuildingIndexes is not { Count: > 0 } asked || !asked.TrueForAll(grounds.State.Buildings.ContainsKey);
        if (!state.IsFullState)
            state.Buildings = state.Buildings!.Where(building => request.BuildingIndexes!.Contains(building.Key)).ToList();
        return state;
    }

    private static BuildingState Build(ClanWork work, BuildRequest request, int storyLevel) =>
        Change(work, mustLead: true, request.BuildingIndex, (rules, index) => rules.Build(
            index, request.BuildingId ?? string.Empty, new BuilderGridPosition(request.X, request.Y), request.RotationIndex, storyLevel));

    private static SuccessResponse Move(ClanWork work, MoveRequest request)
    {
        // The building's new state is dropped; the leader only hears that the move succeeded.
        Change(work, mustLead: true, request.BuildingIndex, (rules, index) =>
            rules.Move(index, new BuilderGridPosition(request.X, request.Y), request.RotationIndex));
        return new SuccessResponse();
    }

    private static BuildingState UpgradeBuilding(ClanWork work, UpgradeBuildingRequest request) =>
        Change(work, mustLead: false, request.BuildingIndex, (rules, index) => rules.UpgradeBuilding(index));

    private static BuildingState UpgradeModule(ClanWork work, UpgradeModuleRequest request) =>
        Change(work, mustLead: false, request.BuildingIndex, (rules, index) => rules.UpgradeModule(index, request.SlotId ?? string.Empty));

    private static FuelChangedData BoostGoldIncome(ClanWork work, BoostGoldIncomeRequest request)
    {
        // A refused boost throws inside Change, so the bonus below is described only after the
        // rules have accepted it.
        var building = Change(work, mustLead: false, request.BuildingIndex, (rules, index) =>
            rules.BoostGoldIncome(index, request.SlotId ?? string.Empty));
        return DescribeBonus(building, request.SlotId!);
    }

    /// <summary>The gold leaves the safe and enters the wallet at once.</summary>
    private static GetGoldResponse TakeGold(ClanWork work, GetGoldRequest request)
    {
        // Set from within the callback, which can itself return only a response code.
        var gold = 0;
        var building = Change(work, mustLead: false, request.BuildingIndex, (rules, index) =>
        {
            // Null means that the slot has no safe, which is refused; 0 is a valid amount.
            gold = rules.TakeGold(index, request.SlotId ?? string.Empty, work.MemberUid) ?? throw new ClanRefusal("no safe");
            return ResponseCode.Ok;
        });
        // Runs in the same transaction as the Store in Change: if paying fails, the gold is back
        // in the safe.
        ClanGrounds.Pay(work.Player, gold);
        return new GetGoldResponse { FuelChangedData = DescribeBonus(building, request.SlotId!), ReceivedGold = gold };
    }

    /// <summary>
    /// The callback gets the rules and the checked index, and says with its code whether the change
    /// is allowed. Only after Ok are the grounds stored.
    /// </summary>
    private static BuildingState Change(ClanWork work, bool mustLead, string? buildingIndex, Func<ClanGroundsRules, string, ResponseCode> change)
    {
        var (clan, _) = mustLead ? work.RequireLeader() : work.RequireMember();
        var index = buildingIndex is { Length: > 0 and <= LongestIndex } ? buildingIndex : throw new ClanRefusal("bad index");
        var grounds = ClanGrounds.Open(work, clan);
        ClanRefusal.ThrowUnless(change(grounds.Rules, index));
        grounds.Store(answered: index);
        // Looked up after the change, so that a building that was just placed is found too.
        return grounds.State.Buildings[index];
    }

    private static FuelChangedData DescribeBonus(BuildingState building, string slotId) => new()
    {
        BuildingIndex = building.Index,
        SlotId = slotId,
        ActiveBonus = building.Modules!.First(module => module.Key == slotId).Value.ActiveBonus,
    };
}
