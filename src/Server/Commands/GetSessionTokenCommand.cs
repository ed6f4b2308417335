using System.Text.Json.Nodes;
using Murvel.Server.Storage;
using Murvel.Shared.Network;

namespace Murvel.Server.Commands;

/// <summary>Starts a session. The account's earlier session ends: two devices can't both save the same progress.</summary>
public sealed class GetSessionTokenCommand(AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.get_session_token;

    public Task<JsonObject> RunAsync(CommandRequest request) =>
        Task.FromResult(Reply.Ok(("token", accounts.StartSession(request.Account))));
}
