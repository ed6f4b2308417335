using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Takes the record of a run. One that doesn't count is answered alike: a client sends it until it hears "ok".</summary>
public abstract class ChallengeEndCommand<TRun>(EconomyStore economy, ProfileStore profiles, CommandType name) : ICommand
    where TRun : class
{
    /// <summary>Characters of the record of a run through all waves.</summary>
    private const int LongestRun = 64 * 1024;

    public CommandType Name => name;

    public int LargestRequest => 3 * LongestRun + ICommand.UsualRequest;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var run = RecordJson.Read<TRun>(request.Text("challenge_state", LongestRun));
        var person = await profiles.ReadPlayerAsync(request.Account.Uid, LadderPerson.Of, PublicProfile.Parts);
        return await economy.RunAsync(request, player =>
        {
            End(player, run, person);
            return Reply.Ok();
        });
    }

    protected abstract void End(PlayerAccount player, TRun run, LadderPerson person);
}
