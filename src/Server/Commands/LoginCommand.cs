/*
 * Creates an account and replies with the uid and auth that later commands are authenticated with;
 * being open, it must not read request.Account, which would throw.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Storage;
using Murvel.Shared.Network;

namespace Murvel.Server.Commands;

/// <summary>Makes an account for a player who has none.</summary>
public sealed class LoginCommand(AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.login;

    public bool IsOpen => true;

    public Task<JsonObject> RunAsync(CommandRequest request)
    {
        var (uid, auth) = accounts.Create();
        return Task.FromResult(Reply.Ok(("uid", uid), ("auth", auth)));
    }
}
