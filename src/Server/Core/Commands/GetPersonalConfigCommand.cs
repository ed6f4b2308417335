using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>The settings of one player; what is left out has the client's default.</summary>
public sealed class GetPersonalConfigCommand(ServiceState state) : ICommand
{
    public CommandType Name => CommandType.get_personal_config;

    public Task<JsonObject> RunAsync(CommandRequest request) =>
        Task.FromResult(Reply.Ok(("user_personal_config", new JsonObject { ["country"] = state.Country })));
}
