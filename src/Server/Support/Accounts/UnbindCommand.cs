using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Support;

/// <summary>Cuts the tie between the caller's progress and a messenger.</summary>
public sealed class UnbindCommand(SocialLinks links) : ICommand
{
    public CommandType Name => CommandType.unbind;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        await links.UnbindAsync(request.Account, request.Id("social"));
        return Reply.Ok();
    }
}
