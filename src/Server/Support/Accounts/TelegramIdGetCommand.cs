using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Support;

/// <summary>Tells which messenger account has shown the caller's request to the bot.</summary>
public sealed class TelegramIdGetCommand(SocialLinks links) : ICommand
{
    public CommandType Name => CommandType.telegramidget;

    public Access Access => Access.Account;

    public async Task<JsonObject> RunAsync(CommandRequest request) =>
        await links.ClaimAsync(request.Account.Uid, request.Id("guid")) is { } id
            ? Reply.Ok(("id", id))
            : throw new CommandException("not confirmed");
}
