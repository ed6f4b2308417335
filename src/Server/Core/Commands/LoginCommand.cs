/*
 * Asks AccountStore for a new account on behalf of the caller and returns its uid and auth; when
 * the store gives null, the command fails with "too many accounts".
 */
using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Makes an account for a player who has none.</summary>
public sealed class LoginCommand(AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.login;

    public Access Access => Access.Open;

    public async Task<JsonObject> RunAsync(CommandRequest request) => await accounts.CreateAsync(request.Caller) is var (uid, auth)
        ? Reply.Ok(("uid", uid), ("auth", auth))
        : throw new CommandException("too many accounts");
}
