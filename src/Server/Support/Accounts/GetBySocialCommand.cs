using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Support;

/// <summary>Finds the progress that the player has linked to an account elsewhere, and gives a key to it.</summary>
public sealed class GetBySocialCommand(SocialLinks links) : ICommand
{
    public CommandType Name => CommandType.get_by_social;

    public async Task<JsonObject> RunAsync(CommandRequest request) =>
        await links.FindAsync(request) is var (uid, auth)
            ? Reply.Ok(("uid", uid), ("auth", auth))
            : Reply.Error("notfound");
}
