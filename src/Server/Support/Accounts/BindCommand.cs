using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Support;

/// <summary>Links an account elsewhere to the caller's progress, away from any other.</summary>
public sealed class BindCommand(SocialLinks links) : ICommand
{
    public CommandType Name => CommandType.bind;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        await links.BindAsync(request);
        return Reply.Ok();
    }
}
