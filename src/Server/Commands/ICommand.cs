using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Commands;

/// <summary>
/// Answers one command of the clients. A class that implements this is found by itself; its constructor takes what it needs of
/// the server's stores.
/// </summary>
public interface ICommand
{
    CommandType Name { get; }

    /// <summary>Whether it may be sent without an account.</summary>
    bool IsOpen => false;

    Task<JsonObject> RunAsync(CommandRequest request);
}
