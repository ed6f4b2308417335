namespace Murvel.Client.Support;

/// <summary>Stands in where the platform's game service isn't to be had, and says so at once.</summary>
public sealed class GameCenterNativeHelper : IGameCenter
{
    public bool IsAuthenticated => false;

    public string PlayerId => string.Empty;

    public string LegacyPlayerId => "editor_id";

    public string PlayerName => string.Empty;

    public void Connect(Action<GameCenterConnectResult> onEnd) => onEnd(new(IsConnected: false, "not supported"));

    public void GenerateVerificationSignature(Action<GameCenterSignatureResult> onEnd) =>
        onEnd(new(string.Empty, [], [], 0, "disabled by preproc"));

    public void ReportProgress(string achievementId, double progress, Action<bool> onEnd) => onEnd(false);
}
