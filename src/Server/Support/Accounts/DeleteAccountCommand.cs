/*
 * Answers ok only after the account store has finished its call for the caller's account; if that
 * throws, the exception goes on and no ok is sent.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Support;

/// <summary>Begins the last days of the caller's account.</summary>
public sealed class DeleteAccountCommand(AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.delete_account;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        await accounts.BeginDeletionAsync(request.Account);
        return Reply.Ok();
    }
}
