using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Starts a session. The account's earlier session ends: two devices can't both save the same progress.</summary>
public sealed class GetSessionTokenCommand(AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.get_session_token;

    public Access Access => Access.Account;

    public async Task<JsonObject> RunAsync(CommandRequest request) => Reply.Ok(("token", await accounts.StartSessionAsync(request.Account)));
}
