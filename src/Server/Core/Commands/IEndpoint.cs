using System.Text.Json.Nodes;

namespace Murvel.Server.Core;

/// <summary>Answers one kind of request of a client.</summary>
public interface IEndpoint
{
    Access Access => Access.Session;

    /// <summary>Bytes; a larger request is refused unread.</summary>
    int LargestRequest => ICommand.UsualRequest;

    /// <summary>The reply can have megabytes, which stay in memory until the client has read them.</summary>
    bool HasLargeReply => false;

    Task<JsonObject> RunAsync(CommandRequest request);
}
