using System.Globalization;
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Server;

/// <summary>
/// One game's way to the server. When the progress is replaced it is closed, so that no late reply and no retry of the old game
/// reaches the new one.
/// </summary>
public sealed class ServerLine(GameManager manager)
{
    public GameManager Manager => manager;

    public bool IsClosed { get; private set; }

    public UserUrls Urls => manager.UserUrls;

    public MaskedLog Log => manager.RequestManager.Log;

    public string BuildNumber => manager.Settings.BuildNumber.ToString(CultureInfo.InvariantCulture);

    /// <summary>That of the player's last save.</summary>
    public string Revision => (manager.Player?.LastSaveRevision ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <param name="onReply">Is told whether a reply arrived. If none did, "error" says why.</param>
    public void Post(string url, CommandType command, Dictionary<string, string?>? fields, Action<bool, RawNode> onReply, bool log = false)
    {
        if (IsClosed)
            return;

        manager.RequestManager.RequestPostToJsonServer(url, command, fields, Receive, log);

        void Receive(bool arrived, RawNode reply)
        {
            if (!IsClosed)
                onReply(arrived, reply);
        }
    }

    /// <summary>Posts a command until it is accepted, and calls back once: with the reply, or with null after the last try.</summary>
    public void Insist(string url, CommandType command, Dictionary<string, string?>? fields, RetryRule rule, Action<RawNode?> onEnd)
    {
        Try(1);

        void Try(int tries) => Post(url, command, fields, (arrived, reply) =>
        {
            var isAccepted = arrived && reply.IsAccepted();
            if (!isAccepted)
                Log.Error($"response {command} Error result:{reply.Text("result")} err:{reply.Text("error")}");

            if (tries < rule.Tries && (!isAccepted || manager.Settings.Development.TestProtocolRetry))
                Later(rule.Delay, () => Try(tries + 1));
            else
                onEnd(isAccepted ? reply : null);
        });
    }

    /// <summary>Runs on a later frame, even after 0 seconds.</summary>
    public void Later(float seconds, Action action) => manager.DeferredCall(seconds, () =>
    {
        if (!IsClosed)
            action();
    });

    public void Close() => IsClosed = true;
}

/// <summary>How often a command is sent at most, and the seconds between two tries.</summary>
public sealed record RetryRule(int Tries, float Delay)
{
    /// <summary>For gold and VIP time.</summary>
    public static RetryRule Wallet { get; } = new(5, 5);
}
