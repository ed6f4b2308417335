using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>
/// Answers one command of the clients. A class that implements this is found by itself; its constructor takes what it needs of
/// the server's stores.
/// </summary>
public interface ICommand : IEndpoint
{
    /// <summary>Bytes of a request that only names things.</summary>
    const int UsualRequest = 16 * 1024;

    CommandType Name { get; }
}
