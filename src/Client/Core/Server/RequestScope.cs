using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>An upload from its first try to its end.</summary>
public sealed class RequestScope(string urlServer, Player player, bool deadLine)
{
    public string UrlServer { get; } = urlServer;

    public Player Player { get; } = player;

    /// <summary>The game waits for it, so it is never given up.</summary>
    public bool DeadLine { get; } = deadLine;

    public int SaveRequestFailCounter { get; set; }
}
