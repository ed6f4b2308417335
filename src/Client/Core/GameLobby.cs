using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>What is carried from one game to the next when the progress is replaced.</summary>
public sealed class GameLobby
{
    /// <summary>The local saves are wiped in this start.</summary>
    public bool SaveReset { get; set; }

    /// <summary>The progress came by an account that works on all platforms: the platform's own is bound to it without a question.</summary>
    public bool ForceRebindPlatformSocial { get; set; }

    /// <summary>The platform's game service asks the player by itself, and only once.</summary>
    public bool HasGameCenterAnswered { get; set; }

    /// <summary>The chat has greeted the player in this run.</summary>
    public bool IsWelcomedToChat { get; set; }

    /// <summary>The save to play next, in place of the local one.</summary>
    public RawNode? ReloadData { get; set; }
}
