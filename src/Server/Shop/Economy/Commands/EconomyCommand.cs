using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>A command that is one transaction on the caller's account.</summary>
public abstract class EconomyCommand(EconomyStore economy, CommandType name) : ICommand
{
    public CommandType Name => name;

    public virtual int LargestRequest => ICommand.UsualRequest;

    /// <summary>It tells what the client has yet to receive.</summary>
    protected virtual bool ListsDeliveries => false;

    public Task<JsonObject> RunAsync(CommandRequest request) => ListsDeliveries
        ? economy.SettleAndRunAsync(request, player => Run(player, request))
        : economy.RunAsync(request, player => Run(player, request));

    /// <summary>Clients name their last save, and expect to hear it back.</summary>
    protected static JsonObject WithRevision(JsonObject reply, CommandRequest request)
    {
        reply["request_revision"] = request.Number<long>("request_revision");
        return reply;
    }

    protected abstract JsonObject Run(PlayerAccount player, CommandRequest request);
}
