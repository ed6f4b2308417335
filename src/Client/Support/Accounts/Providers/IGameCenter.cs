namespace Murvel.Client.Support;

/// <summary>The game service of another platform. It may answer on any thread.</summary>
public interface IGameCenter
{
    bool IsAuthenticated { get; }

    /// <summary>The player's present id.</summary>
    string PlayerId { get; }

    /// <summary>The one by which the game's server has always known them.</summary>
    string LegacyPlayerId { get; }

    string PlayerName { get; }

    void Connect(Action<GameCenterConnectResult> onEnd);

    /// <summary>Signs the legacy id, for the game's server.</summary>
    void GenerateVerificationSignature(Action<GameCenterSignatureResult> onEnd);

    /// <param name="progress">In percent.</param>
    void ReportProgress(string achievementId, double progress, Action<bool> onEnd);
}

public sealed record GameCenterConnectResult(bool IsConnected, string Error);

public sealed record GameCenterSignatureResult(string PublicKeyUrl, byte[] Signature, byte[] Salt, ulong Timestamp, string Error)
{
    public bool IsSuccess => Error.Length == 0;
}
