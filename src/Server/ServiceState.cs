namespace Murvel.Server;

/// <summary>What an operator tells all clients through their configuration.</summary>
public sealed class ServiceState
{
    /// <summary>Clients wait until it is over.</summary>
    public bool Maintenance { get; set; }

    /// <summary>Older builds must update before they can play.</summary>
    public int OldestBuild { get; set; }

    /// <summary>Older builds are offered an update.</summary>
    public int NewestBuild { get; set; }

    /// <summary>The two-letter code of the country that players are taken to be in.</summary>
    public string Country { get; set; } = "US";

    /// <summary>None while there is no chat.</summary>
    public int? ChatPort { get; set; }
}
