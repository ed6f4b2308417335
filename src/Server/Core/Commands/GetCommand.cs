using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Gives the server's save back, as the save string that clients keep in their files.</summary>
public sealed class GetCommand(ProfileStore profiles) : ICommand
{
    public CommandType Name => CommandType.get;

    public Access Access => Access.Look;

    public bool HasLargeReply => true;

    public async Task<JsonObject> RunAsync(CommandRequest request) =>
        await profiles.FindAsync(request.Account.Uid) is { } save
            ? Reply.Ok(("data", Convert.ToBase64String(save.Archive)))
            : Reply.Error("missing");
}
