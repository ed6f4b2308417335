using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Takes note of the installation's attribution ids. There is no attribution service behind this server.</summary>
public sealed class BindParamsCommand : ICommand
{
    public CommandType Name => CommandType.bind_params;

    public Task<JsonObject> RunAsync(CommandRequest request) => Task.FromResult(Reply.Ok());
}
