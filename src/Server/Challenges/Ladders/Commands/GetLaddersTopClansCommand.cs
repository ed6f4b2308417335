using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Lists the best clans.</summary>
public sealed class GetLaddersTopClansCommand : ICommand
{
    public CommandType Name => CommandType.get_ladders_top_clans;

    // Awaits ClanStore: the clans by their score.
    public Task<JsonObject> RunAsync(CommandRequest request) =>
        Task.FromResult(Reply.Ok(("data", RecordJson.Write(new LadderTopClansData()))));
}
