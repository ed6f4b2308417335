/*
 * Binds each raid request of a clan member to a method of ClanRaids. Every handler opens the raids
 * afresh, so overdue ones end before the request is dealt with, and even asking for the state can
 * write to the database.
 */
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Server.Company;

/// <summary>Members raid other clans.</summary>
public sealed class RaidRequests : IClanRequests
{
    public void Register(ClanRequestCatalogue catalogue)
    {
        catalogue.Add<ClanPvPStateRequest>((work, _) => new ClanPvPStateResponse { State = Open(work).Describe() });
        catalogue.Add<StartAssaultRequest>((work, _) => Open(work).Start());
        catalogue.Add<EnterAssaultRequest>((work, request) => Open(work).Enter(request.AssaultId));
        // The answer is a success even when Report ignores the changes, so a game that sends the
        // same report twice sees no error.
        catalogue.Add<ApplyAssaultChangesRequest>((work, request) =>
        {
            Open(work).Report(request);
            return new SuccessResponse();
        });
        catalogue.Add<FinishAssaultByMemberRequest>((work, request) =>
        {
            Open(work).Leave(request.AssaultId);
            return new SuccessResponse();
        });
    }

    private static ClanRaids Open(ClanWork work) => ClanRaids.Open(work, work.RequireMember().Clan);
}
