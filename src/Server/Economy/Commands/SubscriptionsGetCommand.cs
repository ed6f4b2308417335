using System.Text.Json.Nodes;
using Murvel.Server.Commands;
using Murvel.Shared.Network;

namespace Murvel.Server.Economy.Commands;

/// <summary>Lists the player's subscriptions. No store that sells any is behind this server.</summary>
public sealed class SubscriptionsGetCommand : ICommand
{
    public CommandType Name => CommandType.subscriptions_get;

    public Task<JsonObject> RunAsync(CommandRequest request) => Task.FromResult(Reply.Ok(("subscriptions", new JsonArray())));
}
